/*
 * Builds a small scene from a registered card asset and runs it from loading to a finished flight.
 * The single test steps the host by hand, finds a card by its path, aims a ray at it through the
 * main camera and then moves it with a routine.
 */
using Stage;

namespace Tests.Example;

/// <summary>The example of the scene engine's README.</summary>
public sealed class SmallSceneTests : StageTest
{
    [Test]
    public void A_card_under_the_pointer_flies_to_the_pile()
    {
        // The scene below calls Assets.Require for this name, so the card must be registered
        // before the table is loaded.
        Assets.Register("Card", () => new SceneObject("Card") { new Card(), new BoxCollider() });
        Scenes.Register("Table", () =>
        [
            new SceneObject("Camera", tag: Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 0, -10) }, new Camera() },
            new SceneObject("Hand") { new Dealer { Template = Assets.Require<Card>("Card"), Names = ["4 of Keys", "7 of Moons"] } },
        ]);
        Scenes.Load("Table");
        Host.RunSeconds(1);

        var card = Scenes.FindAt("Hand/7 of Moons")!.Get<Card>()!;
        var pointer = Camera.Main!.WorldToScreenPoint(card.transform.Position);
        Assert.That(RayCast.Nearest(Camera.Main.ScreenToRay(new Vector2(pointer.X, pointer.Y)), out var hit));
        Assert.That(hit.Transform, Is.SameAs(card.transform));

        var pile = new Vector3(0, 3, 0);
        var flight = card.StartRoutine(card.FlyTo(pile));
        Host.RunUntil(() => flight.IsDone);
        Assert.That(card.transform.Position, Is.EqualTo(pile));
    }
}
