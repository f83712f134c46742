using Stage;
using Stage.UI;
using Tricks.Skins;
using zyv.core;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>The way back to a screen shows a new copy of it. This lets the keys begin there at the button that led away.</summary>
internal sealed class WayBack : PromptBehaviour
{
    [Authored] private Button[] ways = [];

    /// <summary>The prompter keeps them, and so they end with the scene.</summary>
    private Dictionary<string, int> Taken => transform.Parent!.gameObject.GetComponentForced<Trail>().WaysByScreen;

    /// <summary>For the template's root.</summary>
    public static WayBack To(params Button[] ways)
    {
        var back = new WayBack { ways = ways };
        foreach (var (index, way) in ways.Index())
            way.Calls(back, index, static (back, index) => back.Taken[back.Name] = index);
        return back;
    }

    protected override void initialize()
    {
        if (Taken.Remove(Name, out var way))
            FocusRank.MarkLastUsed(ways[way]);
    }

    private sealed class Trail : Component
    {
        public Dictionary<string, int> WaysByScreen { get; } = [];
    }
}
