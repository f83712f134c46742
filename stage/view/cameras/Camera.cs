namespace Stage;

/// <summary>
/// Shows a part of the world on a part of the screen, looking along its object's forward axis.
/// Several cameras draw one after the other, the one with the highest <see cref="Depth"/> last and on top.
/// </summary>
public sealed partial class Camera : Component, IVisible, IOnActivated, IOnDeactivated
{
    public const string MainTag = "MainCamera";

    private static readonly List<Camera> Found = [];

    // Pointers ask in the opposite order, so that what was drawn last is hit first.
    private static readonly Comparison<Camera> LowestFirst = static (a, b) =>
        a.Depth.CompareTo(b.Depth) is var order and not 0 ? order : b.InstanceId.CompareTo(a.InstanceId);

    /// <summary>The oldest active and enabled camera whose object is tagged <see cref="MainTag"/>, or none.</summary>
    public static Camera? Main
    {
        get
        {
            World.Current.Components.CollectActive(Found);
            var main = Found.Find(static camera => camera.enabled && camera.gameObject.Tag == MainTag);
            Found.Clear();
            return main;
        }
    }

    [Authored]
    public float Depth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>From the lower to the upper edge of the view, in degrees; without effect while <see cref="IsOrthographic"/>.</summary>
    [Authored]
    public float FieldOfView
    {
        get;
        set => Change(ref field, Math.Clamp(value, 0.01f, 179));
    } = 60;

    /// <summary>Shows everything equally large, whatever its distance.</summary>
    [Authored]
    public bool IsOrthographic
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Half the height of the view in world units while <see cref="IsOrthographic"/>.</summary>
    [Authored]
    public float OrthographicSize
    {
        get;
        set => Change(ref field, value);
    } = 5;

    /// <summary>Nothing nearer than this is seen.</summary>
    [Authored]
    public float Near
    {
        get;
        set => Change(ref field, value);
    } = 0.1f;

    /// <summary>Nothing farther than this is seen.</summary>
    [Authored]
    public float Far
    {
        get;
        set => Change(ref field, value);
    } = 1000;

    /// <summary>One bit for each layer that it sees.</summary>
    [Authored]
    public int CullingMask
    {
        get;
        set => Change(ref field, value);
    } = Layers.All;

    /// <summary>Its part of the screen, as fractions of the screen's size.</summary>
    [Authored]
    public Rect Viewport
    {
        get;
        set => Change(ref field, value);
    } = new(0, 0, 1, 1);

    [Authored]
    public CameraClear Clear
    {
        get;
        set => Change(ref field, value);
    } = CameraClear.Colour;

    [Authored]
    public Colour Background
    {
        get;
        set => Change(ref field, value);
    } = Colour.Black;

    /// <summary>Fills the list with the active and enabled cameras, oldest first.</summary>
    public static void GetAll(List<Camera> cameras)
    {
        cameras.Clear();
        World.Current.Components.CollectActive(cameras);
        cameras.RemoveAll(static camera => !camera.enabled);
    }

    /// <summary>Fills the list with the active and enabled cameras, the one that draws first at its start.</summary>
    public static void GetAllInDrawingOrder(List<Camera> cameras)
    {
        GetAll(cameras);
        cameras.Sort(LowestFirst);
    }

    public bool SeesLayer(int layer) => Layers.Contains(CullingMask, layer);

    void IOnActivated.OnActivated() => Redraw.Request();

    void IOnDeactivated.OnDeactivated() => Redraw.Request();

    private static void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Redraw.Request();
    }
}
