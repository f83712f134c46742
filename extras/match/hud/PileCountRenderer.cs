using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.match;

namespace marro.match.hud;

/// <summary>Beside a label: writes how many cards a pile holds.</summary>
public sealed class PileCountRenderer : VersionedSubscriber<EntityComponent>, IOnCreated
{
    /// <summary>Fewer show no number.</summary>
    [Authored]
    public int minToShow = 2;

    /// <summary>By count; the last one serves all higher counts. Without any, the label keeps its own.</summary>
    [Authored]
    public Colour[] colors = [];

    private int previousCount = -1;

    private Label label => field ??= Get<Label>()!;

    public void OnCreated() => label.Text = "";

    protected override void dirtyUpdate()
    {
        var count = Model.Children.Count;
        if (count == previousCount)
            return;

        previousCount = count;
        label.Text = count < minToShow ? "" : $"{count}";
        if (count >= minToShow && colors.Length > 0)
            label.Colour = colors[Math.Min(count, colors.Length - 1)];
    }
}
