using System.Collections;
using marro;
using ravirorade.util;
using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule;

namespace ravirorade.menus;

/// <summary>Brings a row to the middle of its list when the player selects something in it, as keys and gamepads do.</summary>
public sealed class VornContinueAutoScrollOnSelect : Component, IOnStarted, IOnSelected
{
    /// <summary>Empty for all ways to play.</summary>
    [Authored] public string limitToInputModuleType = InputTypes.Gamepad;

    [Authored] public float scrollDurationSecs = 0.2f;
    [Authored] public bool autoCenterWhenSelected = true;

    /// <summary>Otherwise the row is that part of the list's content in which this lies.</summary>
    [Authored] public bool thisIsScrollTarget;

    /// <summary>A row that has been scrolled out of sight stays there.</summary>
    [Authored] public bool requireOnScreen;

    private ScrollView? scrollRect;
    private RectangleTransform? itemRectTransform;

    public void AutoCenterWhenSelected(bool centres) => autoCenterWhenSelected = centres;

    public void RequireOnScreen(bool requires) => requireOnScreen = requires;

    /// <summary>A row from a pool may get into another list with each life.</summary>
    public void OnStarted()
    {
        if (GetAbove<PoolableItem>() is { } poolable)
            poolable.OnSpawn.Add(_ => Initialise());
        Initialise();
    }

    public void OnSelected(EventData cause)
    {
        if (!requireOnScreen || IsOnScreen())
            StartRoutine(onSelect());
    }

    private void Initialise()
    {
        scrollRect = GetAbove<ScrollView>();
        if (scrollRect?.Content is not { } content)
        {
            Destroy();
            return;
        }
        var self = (RectangleTransform)transform;
        itemRectTransform = (thisIsScrollTarget ? self : ScrollRectUtil.GetContentChildTransformInAncestor(self, content))
            ?? throw new InvalidOperationException("AutoScrollOnSelect is not valid without a selectable RectTransform parented under a valid ScrollRect.");
    }

    private IEnumerator onSelect()
    {
        if (!scrollRect.IsLive() || !itemRectTransform.IsLive() || !IsWanted())
            yield break;
        yield return null;
        if (autoCenterWhenSelected)
            scrollRect.ScrollTo(itemRectTransform, scrollDuration: scrollDurationSecs);
    }

    private bool IsWanted() => limitToInputModuleType is "" || limitToInputModuleType == EventSystem.Current.GetCurrentModuleType();

    private bool IsOnScreen()
    {
        var viewport = scrollRect!.Viewport;
        return viewport.Area.Contains(viewport.PointToLocal(transform.Position).XY);
    }
}
