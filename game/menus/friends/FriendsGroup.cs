/*
 * Builds one group of the friends list: a heading with title and count, and below it the rows.
 * Build connects the caller's renderer to an instantiator that has a FriendRow as its prefab, and
 * hands back the SubscriptionProvider at the group's root. The heading's name and description
 * renderers lie under that same root.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;
using zyv.core.util;

namespace Tricks.Menus;

/// <summary>A heading with the number of its players, and a row for each.</summary>
internal static class FriendsGroup
{
    private const float HeadingHeight = 44;

    private static readonly PanelLook CountPill = PanelLook.Plain(Palette.Lacquer, Paints.Round);
    private static readonly PanelLook Rule = PanelLook.Plain(Palette.BrassDark.At(0.6f), Paints.Round);

    /// <summary>
    /// The caller makes the renderer, whose providerInstantiator is replaced here, so each group
    /// needs a renderer of its own. The provider comes back through out, for the caller to supply
    /// the group with.
    /// </summary>
    public static SceneObject Build<TGroup>(string name, FriendsGroupRenderer<TGroup> renderer, out SubscriptionProvider provider, bool isOnline = false)
        where TGroup : class, IVersionedModel
    {
        provider = new SubscriptionProvider();
        // The prefab row is parked below in "Templates", which is inactive, so it belongs to the
        // group without showing among the real rows. The instantiator itself sits on "Rows",
        // beside the layout that spaces them.
        renderer.providerInstantiator = new ProviderInstantiator { BasicPrefab = FriendRow.Build(isOnline) };
        return new SceneObject(name)
        {
            new RectangleTransform(), new VerticalLayout(), provider, renderer, Heading(),
            new SceneObject("Rows")
            {
                new RectangleTransform(), new VerticalLayout { Spacing = 4 }, renderer.providerInstantiator, new VersionedParentTransform(),
            },
            new SceneObject("Templates", active: false) { renderer.providerInstantiator.BasicPrefab.gameObject },
        };
    }

    /// <summary>
    /// From left to right: title, count and a rule. The rule has a FlexibleWidth of 1 and takes the
    /// width the others leave. The count is at least 28 wide and 24 high, so a single digit still
    /// gets a pill that is wider than high.
    /// </summary>
    private static SceneObject Heading()
    {
        // Kept in a variable because it is needed twice, as a component of "Title" and as the text
        // its name renderer writes to.
        var title = Texts.Fitted("", Letters.Name, Alignment.Left);
        return new SceneObject("Heading")
        {
            new RectangleTransform(), LayoutElement.Fixed(height: HeadingHeight),
            new HorizontalLayout { Padding = new Border(10, 0), Spacing = 12, Alignment = Alignment.Left },
            new SceneObject("Title") { title, new SubscriberNameRenderer { text = title } },
            new SceneObject("Count")
            {
                Parts.Coat(CountPill), new LayoutElement { MinWidth = 28, PreferredHeight = 24 },
                new SceneObject("Number")
                {
                    Texts.Fitted("", Letters.Display(15).In(Palette.BrassLight)), new SubscriberDescriptionRenderer(),
                },
            },
            new SceneObject("Line") { Parts.Coat(Rule), new LayoutElement { FlexibleWidth = 1, PreferredHeight = 1.4f } },
        };
    }
}
