using System.Collections;
using localization;
using ravirorade.match.behaviours;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Vesk.attributes;
using zyv.core;

namespace ravirorade.wyl;

/// <summary>A few words at a control, or at the pointer on a thing of the world. They open towards the screen's middle.</summary>
public class ZOVTooltip : BaseWyl
{
    /// <summary>In pixels.</summary>
    private const float SCREEN_PADDING = 20;

    /// <summary>The share of the screen's width by which it makes way for a finger.</summary>
    private const float RoomForFinger = 0.1f;

    /// <summary>Its first <see cref="GlxLocalizer"/> gets the words.</summary>
    [Authored]
    public SceneObject? tooltipPrefab;

    /// <summary>Serves unless an <see cref="ITooltipSource"/> beside it has something to say.</summary>
    [Authored]
    public string localizationKey = "Unset Loc Key";

    private SceneObject? tooltipInstance;
    private ITooltipSource? tooltipSource;

    /// <summary>While a tutorial explains everything itself, whatever else names or explains things is silent.</summary>
    public static bool AreOffForTutorial => Finder.TryFind<ZOVEntitiesProvider>() is { Initialized: true, Entities.Playmat: { } playmat }
        && playmat.GetAttribute(CoreAttributes.TutorialDisabledActions).Value?.Contains("Tooltips") == true;

    /// <summary>Where on the screen the words begin, in pixels: at the middle of a control.</summary>
    protected virtual Vector2 Spot =>
        transform is RectangleTransform control ? control.ScreenArea.Centre : Touches.All is [var finger, ..] ? finger.Position : Mouse.Position;

    private RectangleTransform overlayCanvasRectT => field ??= Finder.FindOrThrow<OverlayUI>().TooltipCanvas;

    public void setLocKey(string newKey) => localizationKey = newKey;

    protected override void start() => tooltipSource = Get<ITooltipSource>();

    protected override void initWyl(PointerEventData? eventData)
    {
        if (AreOffForTutorial)
            return;
        if (!tooltipPrefab.IsLive())
        {
            Log.Error("Unserialized tooltip prefab, please fix!");
            return;
        }

        var readyText = tooltipSource?.GetLocalizedTooltip();
        if (string.IsNullOrEmpty(readyText) && string.IsNullOrEmpty(localizationKey))
        {
            Log.Error($"Tooltip on {Name} has a loc key is null or empty. Tooltip will not display.");
            return;
        }

        tooltipInstance = tooltipPrefab.Copy(overlayCanvasRectT);
        tooltipInstance.IsActive = true;
        var tooltip = (RectangleTransform)tooltipInstance.transform;
        Place(tooltip);

        var words = tooltipInstance.GetBelow<GlxLocalizer>()!;
        if (string.IsNullOrEmpty(readyText))
            words.LocKey = localizationKey;
        else
            words.Label.Text = readyText;
        StartRoutine(KeepOffScreenEdges(tooltip));
    }

    protected override void endWyl()
    {
        tooltipInstance.OrNone()?.Destroy();
        tooltipInstance = null;
    }

    private void Place(RectangleTransform tooltip)
    {
        var spot = Spot / Host.Current.ScreenSize;
        var opensLeft = spot.X > 0.5f;
        tooltip.AnchorMin = tooltip.AnchorMax = Vector2.Zero;
        tooltip.Pivot = new Vector2(opensLeft ? 1 : 0, spot.Y > 0.75f ? 1 : 0);
        if (Touches.All.Count > 0)
            spot += new Vector2(opensLeft ? -RoomForFinger : RoomForFinger, 0);
        tooltip.AnchoredPosition = spot * overlayCanvasRectT.Size;
    }

    /// <summary>A frame later, when its words have given it its size.</summary>
    private static IEnumerator KeepOffScreenEdges(RectangleTransform tooltip)
    {
        yield return null;
        if (!tooltip.IsLive())
            yield break;

        var (area, screen) = (tooltip.ScreenArea, Host.Current.ScreenSize);
        var pixels = new Vector2(WayIn(area.Left, area.Right, screen.X), WayIn(area.Bottom, area.Top, screen.Y));
        tooltip.AnchoredPosition += pixels / tooltip.GetAbove<Canvas>()!.Scale;

        static float WayIn(float low, float high, float room) =>
            high >= room - SCREEN_PADDING ? room - SCREEN_PADDING - high : MathF.Max(SCREEN_PADDING - low, 0);
    }
}
