using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.input.context;

namespace Tricks.Prompts;

/// <summary>
/// Makes a wheel of a gamepad's right stick. It turns for the innermost list or text round the focus, or else for the one that lies
/// nearest beside that within the same screen: a button below a long text scrolls it.
/// </summary>
internal sealed class StickScrolling : Component, IEveryFrame
{
    private const float NotchesPerSecond = 14;

    private readonly PointerEventData turn = new();
    private readonly List<ScrollView> views = [];

    public void EveryFrame()
    {
        turn.ScrollDelta = new Vector2(NamedInput.Axis("HorizontalR"), NamedInput.Axis("VerticalR")) * (NotchesPerSecond * Clock.UnscaledFrameTime);
        if (turn.ScrollDelta == Vector2.Zero || EventSystem.Current?.Selected is not { } focused)
            return;

        turn.IsUsed = false;
        Send.Scroll.ToNearest(focused, turn);
        if (!turn.IsUsed)
            ScrollBeside(focused.transform);
    }

    private void ScrollBeside(Transform focused)
    {
        Scenes.FindAll(views);
        var screen = focused.GetAbove<CreateInputContext>()?.transform;
        for (var around = focused.Parent; around is not null && !turn.IsUsed; around = around == screen ? null : around.Parent)
        {
            foreach (var view in views)
            {
                if (!turn.IsUsed && view.transform.IsAtOrBelow(around))
                    Send.Scroll.To(view.gameObject, turn);
            }
        }
        views.Clear();
    }
}
