/*
 * Puts renderers into a headless scene and checks what they show as their data changes. Pictures
 * come by name from sprites registered in FilePictures, through a composition's BasicImage in one
 * test and through an entity's attribute in the other. The tooltip test goes from a BasicTooltip
 * through a format to a localized text. Changes of a picture are awaited with frames or announced
 * with Report before the result is read.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.loader;

namespace Tests;

/// <summary>The renderers of pictures and tooltips.</summary>
public sealed class RenderersTests : TableTest
{
    /// <summary>
    /// The name takes the place of {0}, so "Swan" leads to "faces/Swan", the name under which the
    /// sprite is registered.
    /// </summary>
    private const string Pictures = "faces/{0}";

    [SetUp]
    public void FilePictures()
    {
        Managers.Add(Loader.OverResources());
        foreach (var name in (string[])["faces/Swan", "faces/Witch"])
            Assets.Register(name, () => new Sprite(PictureLoader.Shared.FromPixels(name, 1, 1, [default])));
    }

    [Test]
    public void A_subscriber_shows_the_picture_that_its_composition_names_and_none_for_an_unknown_name()
    {
        // The picture is kept at hand because the test renames it later, without giving the
        // provider new data.
        var (image, provider, picture) = (new Image(), new SubscriptionProvider(), new BasicImage("Swan"));
        new SceneObject { new Canvas(), provider, new SceneObject { image, new SubscriberImageRenderer { assetPathFormat = Pictures } } }.EnterScene();
        provider.Data = new DataComposition(picture);
        Host.RunFrames();
        Assert.That(image.Sprite?.Texture.Name, Is.EqualTo("faces/Swan"));

        picture.SetImage("Nobody");
        Host.RunFrames();
        Assert.That(image.Sprite, Is.Null);
        // Here a name without a picture just clears the image, with no warning.
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Observers_show_the_picture_of_their_entity_and_warn_once_of_a_missing_one()
    {
        MakeMirror("Hand: a");
        var face = new MutableAttributes().GetAttribute(JYAttributes.ScreenName);
        face.Value = "Witch";
        // Ties the entity's picture to the attribute, so that a change of face.Value reaches both
        // renderers on the card.
        Mirror["a"].Add(new ImageFromAttribute(face));
        var (image, inWorld, card) = (new Image(), new SpriteRenderer(), Pools.Spawn(CardTemplate));
        card.gameObject.Add(new SceneObject
        {
            new SceneObject { image, new ImageLookupRenderer { assetPathFormat = Pictures } },
            new SceneObject { inWorld, new ImageLookupTextureRenderer { assetPathFormat = Pictures } },
        });
        card.Init(Mirror["a"], null);
        Host.RunFrames();
        Assert.That((image.Sprite?.Texture.Name, inWorld.Picture), Is.EqualTo(("faces/Witch", image.Sprite)));

        face.Value = null;
        // Reported twice on purpose: each renderer may warn once only, although the picture is
        // missing both times.
        Report(Mirror["a"]);
        Report(Mirror["a"]);
        Assert.That((image.Sprite, inWorld.Picture), Is.EqualTo(((Sprite?)null, (Sprite?)null)));
        Assert.That(Logged, Has.One.Contains("No sprite found at path faces/").And.One.Contains("No texture found at path faces/"));
    }

    [Test]
    public void A_tooltip_is_looked_up_by_its_name_and_filled_when_it_is_asked_for()
    {
        var texts = new LocalizationLookup();
        texts.SetPairs([new("tip.tricks", "{0} of {1} tricks"), new("tip.trump", "Trump")]);
        L.Localizer = texts;
        var (provider, source, tooltip) = (new SubscriptionProvider(), new SubscriberTooltipRenderer { tooltipFormat = "tip.{0}" }, new BasicTooltip("trump"));
        new SceneObject { provider, source }.EnterScene();
        Assert.That(source.GetLocalizedTooltip(), Is.Empty);

        provider.Data = new DataComposition(tooltip);
        Host.RunFrames();
        // No frame runs after this change, so the text must be put together when it is asked for:
        // "tricks" gives "tip.tricks", whose text takes 3 and 13.
        tooltip.SetTooltip("tricks", 3, 13);

        Assert.That(source.GetLocalizedTooltip(), Is.EqualTo("3 of 13 tricks"));
    }

    /// <summary>
    /// The localizer is static and would otherwise stay in place for tests that run later.
    /// </summary>
    [TearDown]
    public void RemoveTexts() => L.Localizer = null;
}
