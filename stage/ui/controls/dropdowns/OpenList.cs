using Stage.Events;
using Stage.Input;

namespace Stage.UI;

/// <summary>
/// The list of an open <see cref="UI.DropDown"/>, on an overlay of its own: no mask cuts it and no dialog covers it. The rest of
/// that overlay is a shield, so that the press which closes the list does nothing else.
/// </summary>
internal sealed class OpenList : Component, IOnPointerDown, IAfterEveryFrame, IOnDestroyed
{
    private const int OverEverything = 30000;

    private readonly List<DropDownRow> rows = [];
    private readonly RectangleTransform frame;
    private readonly ScrollView view;
    private readonly ScrollBar? bar;
    private readonly float barRoom;
    private bool wasSelected;
    private bool isDismissed;
    private Rect placedAt;
    private Vector2 placedOn;

    private OpenList(DropDown dropDown, SceneObject copy, DropDownRow pattern)
    {
        DropDown = dropDown;
        Highlighted = dropDown.Value;
        frame = (RectangleTransform)copy.transform;
        bar = copy.GetBelow<ScrollBar>(includeInactive: true);
        barRoom = (bar?.transform as RectangleTransform)?.Width + dropDown.Spacing ?? 0;

        var rowHeight = ((RectangleTransform)pattern.transform).Height;
        var content = new SceneObject("Rows") { Place.AlongTop(rowHeight * dropDown.Options.Count) };
        for (var index = 0; index < dropDown.Options.Count; index++)
        {
            var row = pattern.Copy(content.transform);
            var rectangle = (RectangleTransform)row.transform;
            rectangle.Pivot = new Vector2(0.5f, 1);
            rectangle.Hang(Vector2.Up, Vector2.One, new Vector2(0, -rowHeight * index), new Vector2(0, rowHeight));
            row.Show(this, index);
            row.gameObject.IsActive = true;
            rows.Add(row);
        }
        pattern.gameObject.DestroyNow();

        copy.Add(new SceneObject("Viewport") { new Mask(), content });
        copy.Add(new HitArea());
        view = copy.Add(new ScrollView { Content = (RectangleTransform)content.transform, VerticalBar = bar, Movement = ScrollMovement.Clamped });
    }

    public DropDown DropDown { get; }

    /// <summary>The index of the row that Enter would choose.</summary>
    public int Highlighted { get; private set; }

    public static OpenList Show(DropDown dropDown)
    {
        if (dropDown.List.OrNone()?.GetBelow<DropDownRow>(includeInactive: true)?.transform is not RectangleTransform
            || dropDown.List!.transform is not RectangleTransform)
            throw new InvalidOperationException(
                $"{dropDown} can't open: its {nameof(UI.DropDown.List)} must be a rectangle with a {nameof(DropDownRow)} in it.");

        var overlay = new SceneObject($"List of {dropDown.Name}", active: false)
        {
            new Canvas { SortingOrder = OverEverything }, new CanvasRayCaster(), new HitArea(),
        }.EnterScene();
        var copy = dropDown.List.Copy(overlay.transform);
        var list = overlay.Add(new OpenList(dropDown, copy, copy.GetBelow<DropDownRow>(includeInactive: true)!));
        copy.IsActive = overlay.IsActive = true;
        list.Follow();
        return list;
    }

    public void Highlight(int index)
    {
        Highlighted = index;
        foreach (var row in rows)
            row.RefreshState();
    }

    public void StepHighlight(int step)
    {
        Highlight(Math.Clamp(Highlighted + step, 0, rows.Count - 1));
        view.Reveal((RectangleTransform)rows[Highlighted].transform);
    }

    public void Dismiss()
    {
        isDismissed = true;
        gameObject.IsActive = false;
        gameObject.Destroy();
    }

    public void OnPointerDown(PointerEventData pointer)
    {
        if (pointer.RawPressed == gameObject)
            DropDown.Close();
    }

    public void AfterEveryFrame()
    {
        // Its own scroll bar selects itself when it is pressed.
        if (bar is { IsSelected: true } or { State.IsPressed: true })
            DropDown.Select();

        // Escape is read here too: under a module that keeps no selection, nobody sends it.
        var isLeft = wasSelected && !DropDown.IsSelected;
        wasSelected = DropDown.IsSelected;
        if (isLeft || !DropDown.IsUsable || NamedInput.WasPressed(NamedInput.Cancel))
            DropDown.Close();
        else
            Follow();
    }

    /// <summary>It ends with its scene, which the drop-down may outlive.</summary>
    public void OnDestroyed()
    {
        if (!isDismissed)
            DropDown.OrNone()?.Close();
    }

    /// <summary>Below the drop-down if it fits there, else on the side with more room; as large on the screen as the drop-down is.</summary>
    private void Follow()
    {
        var owner = (RectangleTransform)DropDown.transform;
        var (area, screen) = (owner.ScreenArea, Host.Current.ScreenSize);
        if ((area == placedAt && screen == placedOn) || area.Width <= 0)
            return;
        (placedAt, placedOn) = (area, screen);

        var scale = area.Width / owner.Width;
        var (spacing, gap) = (DropDown.Spacing, DropDown.Spacing * scale);
        var rowHeight = view.Content!.Height / rows.Count;
        var wanted = (Math.Min(rows.Count, DropDown.MostRows) * rowHeight + 2 * spacing) * scale;
        var (roomBelow, roomAbove) = (area.Bottom - 2 * gap, screen.Y - area.Top - 2 * gap);
        var isBelow = wanted <= roomBelow || roomBelow >= roomAbove;
        var height = MathF.Min(wanted, MathF.Max(isBelow ? roomBelow : roomAbove, (rowHeight + 2 * spacing) * scale));
        var corner = new Vector2(area.Left, isBelow ? area.Bottom - gap - height : area.Top + gap);
        corner = Vector2.Max(Vector2.Min(corner, screen - new Vector2(area.Width, height)), Vector2.Zero);

        // Its letters may shrink as far as those round it. They have the same units, of which this canvas knows nothing.
        var canvas = Get<Canvas>()!;
        canvas.SmallestTextSize = DropDown.GetAbove<Canvas>()!.Root.SmallestLetters * canvas.ApparentScale;
        frame.Pivot = Vector2.Zero;
        frame.LocalScale = Vector3.One * scale;
        frame.Hang(Vector2.Zero, Vector2.Zero, corner, new Vector2(area.Width, height) / scale);

        var scrolls = view.Content.Height > frame.Height - 2 * spacing + 1;
        bar?.gameObject.IsActive = scrolls;
        view.Viewport.SetOffsets(new Vector2(spacing, spacing), new Vector2(-spacing - (scrolls ? barRoom : 0), -spacing));
        if (Highlighted != DropDown.NoChoice)
            view.Reveal((RectangleTransform)rows[Highlighted].transform, atOnce: true);
    }
}
