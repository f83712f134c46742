using Stage;
using Stage.UI;

namespace vorn.src.menus;

/// <summary>A page of the <see cref="TableOfContentsView"/>. It lies in the view's scroll area, which scrolls the page that is active.</summary>
public sealed class TOCSection : Component, IOnActivated
{
    /// <summary>The text key of its row.</summary>
    [Authored] internal string label = "";

    private TableOfContentsView? parent;

    internal Vector2 sizeDelta { get; private set; }

    public void OnActivated() => GetAbove<ScrollView>()?.Content = (RectangleTransform)transform;

    public void MakeCurrentSection() => parent?.SetSection(this);

    internal void Init(TableOfContentsView view) => (parent, sizeDelta) = (view, ((RectangleTransform)transform).SizeDelta);
}
