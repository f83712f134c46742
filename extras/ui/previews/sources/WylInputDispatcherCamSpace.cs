using Stage;
using zyv.core.data;
using zyv.core.events;
using zyv.core.input;
using zyv.core.input.click;

namespace zyv.core.ui.wyl.implementations;

/// <summary>
/// A source that tells the scene's <see cref="IWylEventHandler"/> itself when it is wanted: during a finger's long press, and under
/// the mouse while nothing is pressed. It needs <see cref="MonoBounds"/> beside it.
/// </summary>
public class WylInputDispatcherCamSpace : Subscriber, IWylSource
{
    private InputManager input = null!;
    private IWylEventHandler wylHandler = null!;
    private bool longPressed;
    private bool currentlyWyling;

    public DataComposition? SourceData => data;

    public ScreenRect GetCurrentScreenRect() => RayUtil.GetLargestVisibleScreenRect(this.GetComponentOrThrow<MonoBounds>());

    protected override void start()
    {
        input = Finder.TryFind<InputManager>() ?? throw new Exception($"an InputManager is required by {this}");
        wylHandler = Finder.TryFind<IWylEventHandler>() ?? throw new Exception($"an IWylEventHandler is required by {this}");
    }

    protected override void onEnable()
    {
        transform.AddListener<LongPressStartedEvent>(OnLongPressStarted);
        transform.AddListener<LongPressEndedEvent>(OnLongPressEnded);
    }

    protected override void onDisable()
    {
        // It won't hear the end of a press that is still going on.
        longPressed = false;
        Want(false);
        transform.RemoveListener<LongPressStartedEvent>(OnLongPressStarted);
        transform.RemoveListener<LongPressEndedEvent>(OnLongPressEnded);
    }

    protected override void update() => Want(data is not null && (longPressed || (input.IsMouseOver(transform) && input.Presses.Count == 0)));

    private void OnLongPressStarted(LongPressStartedEvent started) => longPressed |= started.Press is TouchPress && data is not null;

    private void OnLongPressEnded(LongPressEndedEvent ended) => longPressed = false;

    private void Want(bool isWanted)
    {
        if (isWanted == currentlyWyling)
            return;
        currentlyWyling = isWanted;
        if (isWanted)
            wylHandler.OrNone()?.OnWylStarted(this);
        else
            wylHandler.OrNone()?.OnWylStopped(this);
    }
}
