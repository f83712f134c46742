using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Networking.eventtriggers.clientactions;

/// <summary>Shows a text in a window of its own.</summary>
public class ShowPopup : ClientAction
{
    [JsonName("text")] public readonly LocalizableText? Text;
    [JsonName("title")] public readonly LocalizableText? Title;
    [JsonName("instructionString")] public readonly LocalizableText? InstructionString;
    [JsonName("handle")] public readonly PopupID? Handle;
    [JsonName("blocking")] public readonly bool Blocking;
    [JsonName("modal")] public readonly bool Modal;

    public ShowPopup() { }

    public ShowPopup(
        LocalizableText? text, LocalizableText? title, LocalizableText? instructionString, PopupID? handle, bool blocking, bool modal)
    {
        Text = text;
        Title = title;
        InstructionString = instructionString;
        Handle = handle;
        Blocking = blocking;
        Modal = modal;
    }
}
