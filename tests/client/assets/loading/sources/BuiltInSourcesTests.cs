/*
 * Loads registered assets, sprites and scenes through the Loader over Resources, at once and
 * later. Asynchronous loads advance only while the host runs frames, so Awaited runs them before
 * it reads a result. The card at x = 1 and the hand at x = 10 make it visible which position a
 * copy was given.
 */
using Stage;
using Stage.Drawing;
using zyv.core;
using zyv.core.loader;

namespace Tests;

/// <summary>What comes with the game, asked for through the loader that the game has.</summary>
public sealed class BuiltInSourcesTests : ClientTest
{
    private Transform hand = null!;

    [SetUp]
    public void RegisterAssets()
    {
        Managers.Add(Loader.OverResources());
        Managers.Add<PersistOnLoad>();
        Assets.Register("Card", () => new SceneObject("Card") { new Transform { LocalPosition = new Vector3(1, 0, 0) }, new BoxCollider() });
        hand = new SceneObject("Hand") { new Transform { LocalPosition = new Vector3(10, 0, 0) } }.EnterScene().transform;
    }

    /// <summary>
    /// Holds for each test here: a missing asset or a wrong type gives null and must leave the log
    /// empty.
    /// </summary>
    [TearDown]
    public void ExpectSilence() => Assert.That(Logged, Is.Empty);

    /// <summary>
    /// Keeping the local position puts the card at 10 + 1 = 11, and keeping the world position
    /// leaves it at 1.
    /// </summary>
    [TestCase(false, false, 11)]
    [TestCase(false, true, 1)]
    [TestCase(true, false, 11)]
    [TestCase(true, true, 1)]
    public void A_copy_goes_below_its_parent_with_its_local_or_its_world_position(bool later, bool worldPositionStays, float x)
    {
        var card = later
            ? Awaited(Loader.LoadAndInstantiateAsync<BoxCollider>("Card", hand, worldPositionStays, forceAsync: true))!
            : Loader.LoadAndInstantiate<BoxCollider>("Card", hand, worldPositionStays)!;

        Assert.That(hand.Children, Is.EqualTo([card.transform]));
        Assert.That(card.transform.Position.X, Is.EqualTo(x));
    }

    [Test]
    public void What_is_missing_or_of_another_type_is_none_and_makes_nothing()
    {
        Assert.That(Loader.LoadAndInstantiate<SceneObject>("Dice", hand), Is.Null);
        // "Card" exists but has no Camera. The hand must stay empty, so no copy may be left behind
        // by the failed request.
        Assert.That(Loader.LoadAndInstantiate<Camera>("Card", hand), Is.Null);
        Assert.That(Awaited(Loader.LoadAsync<TextAsset>("Card")), Is.Null);
        Assert.That(hand.Children, Is.Empty);
    }

    [Test]
    public void No_copy_is_made_for_a_parent_that_went_while_the_template_was_loading()
    {
        var load = Loader.LoadAndInstantiateAsync<BoxCollider>("Card", hand, forceAsync: true);
        // The load has to be pending when the hand goes, or the test would not reach the case it
        // is about.
        Assert.That(load.IsCompleted, Is.False);
        hand.gameObject.DestroyNow();

        Assert.That(Awaited(load), Is.Null);
    }

    /// <summary>
    /// A null or empty crop, or the sprite's own name in the same case, gives the sprite. "Half"
    /// does lie in the atlas at "Moon", yet the sprite found there first decides, so the answer is
    /// none. "Suits" has only an atlas, which needs a crop to choose by.
    /// </summary>
    [TestCase("Moon", null, "Moon")]
    [TestCase("Moon", "", "Moon")]
    [TestCase("Moon", "Moon", "Moon")]
    [TestCase("Moon", "moon", null)]
    [TestCase("Moon", "Half", null)]
    [TestCase("Suits", "Keys", "Keys")]
    [TestCase("Suits", "Clubs", null)]
    [TestCase("Suits", null, null)]
    [TestCase("Dice", "Keys", null)]
    public void A_crop_names_the_sprite_itself_or_else_one_of_an_atlas(string path, string? crop, string? expected)
    {
        // Two assets share this path on purpose, a sprite and an atlas.
        Assets.Register("Moon", () => Dot("Moon"));
        Assets.Register("Moon", () => new Atlas("Moon", [Dot("Half")]));
        Assets.Register("Suits", () => new Atlas("Suits", [Dot("Bells"), Dot("Keys")]));

        Assert.That(Loader.LoadSprite(path, crop)?.Name, Is.EqualTo(expected));
        Assert.That(Awaited(Loader.LoadSpriteAsync(path, crop, forceAsync: true))?.Name, Is.EqualTo(expected));

        static Sprite Dot(string name) => new(PictureLoader.Shared.FromPixels(name, 1, 1, [default]));
    }

    [Test]
    public void A_scene_appears_between_two_frames_beside_the_others_or_in_their_place([Values] SceneLoadMode mode, [Values] bool later)
    {
        Scenes.Register("Table", () => [new SceneObject("Deck")]);

        var asked = later ? Loader.LoadSceneAsync("Table", mode) : Loader.LoadScene("Table", mode);
        // The task is finished before the scene is there. Code that needs the objects of the scene
        // must wait for the following frames.
        Assert.That(asked.IsCompletedSuccessfully);
        Assert.That(Scenes.FindAt("Deck"), Is.Null);

        Host.RunFrames(2);
        Assert.That(Scenes.FindAt("Deck"), Is.Not.Null);
        // Single mode removes the scene of the hand, and Additive leaves it live.
        Assert.That(hand.IsLive(), Is.EqualTo(mode == SceneLoadMode.Additive));
    }

    private T Awaited<T>(Task<T> task)
    {
        Host.RunUntil(() => task.IsCompleted);
        return task.Result;
    }
}
