/*
 * Carries the popup's texts, handle and two flags from the constructor into readonly fields, each
 * tied to a JSON name. Being a ClientAction, it can stand in the Action array of a
 * ClientEventResponse and so be the client's answer to an event.
 */
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Networking.eventtriggers.clientactions;

/// <summary>Shows a text in a window of its own.</summary>
public class ShowPopup(
    LocalizableText? text, LocalizableText? title, LocalizableText? instructionString, PopupID? handle, bool blocking, bool modal)
    : ClientAction
{
    [JsonName("text")] public readonly LocalizableText? Text = text;
    [JsonName("title")] public readonly LocalizableText? Title = title;
    [JsonName("instructionString")] public readonly LocalizableText? InstructionString = instructionString;
    [JsonName("handle")] public readonly PopupID? Handle = handle;
    [JsonName("blocking")] public readonly bool Blocking = blocking;
    [JsonName("modal")] public readonly bool Modal = modal;
}
