using System.Collections;
using Vesk.attributes;
using vorn.src.matchMaking.messages;
using vorn.src.menus;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;

namespace marro.matchMaking.commands;

/// <summary>The server has taken note that the player has given up the game on the table.</summary>
/// <remarks>It is made at every table that hears the message, also at one without a dialog for it.</remarks>
[method: MessageCommandConstructor]
public sealed class ResignedFromGameCommand(ResignedFromGame message) : Command
{
    protected override IEnumerator execute()
    {
        if (!Finder.TryFind<HasResignedDialogRenderer>(out var dialog)
            || !DataProvider.Get<SceneChangeModel>().IsInMatch() || MatchModel.Find().GameID != message.GameID)
            yield break;
        dialog.EloChanges(AccountProvider.Find().Account.GetAttribute(JYAttributes.ScreenName).Value ?? "", message.EloChange, message.NewEloRating);
        CommandUtil.Execute(dialog.Show());
    }
}
