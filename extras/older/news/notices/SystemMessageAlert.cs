using Vesk.utils.localization;
using zyv.core;
using zyv.core.alerts;

namespace vorn.src.menus;

/// <summary>What a <see cref="SystemMessage"/> becomes for the player.</summary>
/// <param name="reason">One of the game's own texts by its key, or any other text as it stands.</param>
public sealed class SystemMessageAlert(string reason) : Alert
{
    public override LocalizedString Message { get; } = new LocalizableText(reason);

    public override LocalizedString Confirm { get; } = new("common.dialog.ok");
}
