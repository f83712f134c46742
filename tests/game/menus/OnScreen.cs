using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.context;

namespace Tests;

/// <summary>What a player can read and press just now. Tests and benchmarks share it.</summary>
internal static class OnScreen
{
    /// <summary>A prompt opens or closes.</summary>
    public static bool IsInputBlocked => InputContextManager.Current?.ActiveContext is null or { Layer: int.MaxValue };

    /// <summary>The texts of all active labels, also of those below a prompt.</summary>
    public static List<string> Words => [.. Scenes.FindAll<Label>().Select(label => label.Text)];

    /// <summary>Those that can be used and that nothing covers. Cards are not among them.</summary>
    public static List<Selectable> Controls => IsInputBlocked
        ? []
        : Scenes.FindAll<Selectable>().FindAll(control => control.transform is RectangleTransform && control.IsUsable && IsUncovered(control));

    /// <summary>The one of the <see cref="Controls"/> with those words, or else of that name.</summary>
    public static Selectable? Control(string words) => Controls.Called(words);

    public static Selectable? Called(this List<Selectable> controls, string words) =>
        controls.FindLast(control => control.gameObject.GetAllBelow<Label>().Any(label => label.Text == words))
            ?? controls.FindLast(control => control.Name == words);

    public static Vector2 CentreOf(SceneObject piece) => ((RectangleTransform)piece.transform).ScreenArea.Centre;

    private static bool IsUncovered(Selectable control) =>
        RayCasters.Topmost(CentreOf(control.gameObject)).Target?.transform.IsAtOrBelow(control.transform) ?? false;
}
