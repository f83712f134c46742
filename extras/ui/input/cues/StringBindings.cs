using Stage;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.context;

namespace zyv.core.input.ui;

/// <summary>The names of the keys and buttons that an input id is bound to. A list is missing where the detector doesn't know.</summary>
public sealed class StringBindings
{
    private static readonly Dictionary<string, StringBindings> ByInputId = [];

    static StringBindings() => Host.Made += ByInputId.Clear;

    public StringBindings(string inputId, InputDetector detector) =>
        (KeyBindingStrings, MouseBindingStrings, DeviceBindingStrings) = detector.GetBindingStringFromId(inputId);

    public List<string>? KeyBindingStrings { get; }

    public List<string>? MouseBindingStrings { get; }

    public List<string>? DeviceBindingStrings { get; }

    /// <summary>The detector beside the event system is asked once for each id.</summary>
    internal static StringBindings Of(string inputId) =>
        ByInputId.TryGetValue(inputId, out var known) ? known : ByInputId[inputId] = new(inputId, CurrentEvents.Require<InputDetector>());
}
