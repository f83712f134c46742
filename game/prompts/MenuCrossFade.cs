using System.Collections;
using ravirorade.menus.prompts;
using Stage;
using Stage.Animation;
using Tricks.Rooms;
using zyv.core.animation;
using zyv.core.input.context;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>
/// Keeps the picture of a top-level menu that has ended until the next menu is there, so that the scene's own room never flashes
/// between two that bring theirs. Any other screen with a room of its own stays until a curtain may have fallen,
/// or for as long as its <see cref="LongerWay"/> goes on.
/// </summary>
internal sealed class MenuCrossFade : PromptBehaviour<ZOVTopLevelMenuPrompt>, IOutlastsPrompt
{
    // Long enough for a curtain to fall, where a match follows instead of a menu.
    private const float MostSecondsAlone = 0.5f;

    private bool HasOpened => Get<Animator>()!.State == Signals.Shown;

    private bool HasOwnRoom => GetBelow<Room.Backdrop>() is not null;

    public bool TakeOver()
    {
        if ((Prompt is null && !HasOwnRoom) || Get<LongerWay>() is { GoesOn: false } || Clock.SkipsAnimations)
            return false;
        Get<CreateInputContext>()!.enabled = false;
        StartRoutine(GiveWay());
        return true;
    }

    private IEnumerator GiveWay()
    {
        var (next, giveUpAt) = (NextMenu(), Clock.UnscaledTime + MostSecondsAlone);
        for (; next is null && Clock.UnscaledTime < giveUpAt; next = NextMenu())
        {
            if (Get<LongerWay>() is { GoesOn: true })
                giveUpAt = Clock.UnscaledTime + MostSecondsAlone;
            yield return null;
        }

        if (next is { HasOwnRoom: true })
        {
            while (next.IsLive() && !next.HasOpened)
                yield return null;
        }
        if (!next.IsLive() || !next.HasOwnRoom)
            yield return Get<BoolBlockingAnimation>()!.SetAndBlock(false);
        gameObject.Destroy();
    }

    private MenuCrossFade? NextMenu() => transform.Parent!.Children.Skip(transform.Index + 1)
        .Select(static later => later.Get<MenuCrossFade>()).FirstOrDefault(static menu => menu?.prompt is not null);
}
