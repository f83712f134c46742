using marro;
using Stage;
using Stage.UI;
using zyv.core.match;

namespace ravirorade.wyl;

/// <summary>
/// What a magnified preview shows: the text of its card, in an area that is as high as the text. A game derives its own and fills in
/// <see cref="mainText"/>; it may add further blocks, which lie below each other.
/// </summary>
public class WylText : Observer
{
    /// <summary>Its own view of the card, on the same object.</summary>
    [Authored]
    public EntityView EntityView { get; set; } = null!;

    /// <summary>By its box the preview finds its place on the screen. The box takes on the size of the text area.</summary>
    [Authored]
    public WylColliderView Colliders { get; set; } = null!;

    /// <summary>The text area. Its width stays.</summary>
    [Authored]
    public RectangleTransform container = null!;

    /// <summary>Hangs from the area's top.</summary>
    [Authored]
    public WylTextView tipViewPrefab = null!;

    /// <summary>The sprites that can stand in the texts.</summary>
    [Authored]
    public Atlas? inlineIcons;

    private float height;

    protected string mainText { get; set; } = "";

    public override void DirtyUpdate()
    {
        if (getTipSource() is null)
            return;

        setText();
        parent!.poolable.DespawnChildren();
        height = 0;
        AddView(mainText);
        createAdditionalViews();
        container.Size = new Vector2(container.Width, height);
        Colliders.wylCollider.Size = new Vector3(container.Size, 1);
    }

    /// <summary>The entity whose text is shown; none while the preview isn't bound.</summary>
    protected virtual EntityComponent? getTipSource() => parent?.data;

    /// <summary>Fills in <see cref="mainText"/>.</summary>
    /// <returns>Whether there is one.</returns>
    protected virtual bool setText() => false;

    /// <summary>The place to call <see cref="AddView"/> for more than the main text.</summary>
    protected virtual void createAdditionalViews() { }

    protected WylTextView AddView(string text)
    {
        var view = parent!.poolable.Manager.Spawn(tipViewPrefab, parent.poolable, container);

        // First of all: icons take room in the lines.
        if (inlineIcons is not null)
            view.label.Icons = inlineIcons;
        view.Init(text, initSizeNow: true);
        view.container.AnchoredPosition = new Vector2(0, -height);
        height += view.container.Height;
        return view;
    }
}
