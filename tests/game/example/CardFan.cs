/*
 * Builds a small scene as an array of scene objects: a camera, an event object, a ring on the
 * table, an inactive card and a hand. When the hand's dealer starts, its routine copies the
 * inactive card once for each face, gives the copy its picture and swings it out to its place in
 * the fan. A click on a copy moves it from the hand to the ring, which it knows through the
 * template.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using Stage.Events;
using Tricks.Look;
using Tricks.Prompts;

namespace Tests.Example;

/// <summary>A hand of cards before a tilted table. They are dealt one after another, and a click plays one.</summary>
internal static class CardFan
{
    public static SceneObject[] Build(params string[] faces)
    {
        var middle = new Transform { LocalPosition = new Vector3(0, 2, 1), LocalEuler = new Vector3(40, 0, 0) };
        // The template refers to the very Transform that goes into the ring's object below, so a
        // clicked card finds its goal without a search.
        var template = new FanCard { Middle = middle };
        return
        [
            new SceneObject("Camera")
            {
                new Transform { LocalPosition = new Vector3(0, 0, -14) },
                new Camera { FieldOfView = 40, Background = Palette.Table },
                new ColliderRayCaster(),
            },
            EventObject.Build(),
            new SceneObject("Middle") { middle, new SpriteRenderer { Picture = Assets.Require<Sprite>("table/ring") } },
            new SceneObject("Card", active: false) { new SpriteRenderer(), new BoxCollider { Size = new Vector3(2.5f, 3.5f, 0) }, template },
            new SceneObject("Hand")
            {
                new Transform { LocalPosition = new Vector3(0, -2, -1), LocalEuler = new Vector3(15, 0, 0) },
                new FanDealer { Template = template, Faces = faces },
            },
        ];
    }
}

internal sealed class FanDealer : Component, IOnStartedRoutine
{
    public const float SecondsPerCard = 0.2f;

    private const float DegreesApart = 7;
    private static readonly Vector3 Wrist = new(0, -7, 0);

    [Authored]
    public FanCard Template { get; set; } = null!;

    [Authored]
    public string[] Faces { get; set; } = [];

    public IEnumerator OnStarted()
    {
        for (var i = 0; i < Faces.Length; i++)
        {
            var card = Template.Copy(transform);
            card.Name = Faces[i];
            card.Get<SpriteRenderer>()!.Picture = Assets.Require<Sprite>($"cards/faces/{Faces[i]}");
            card.transform.LocalPosition = Wrist;
            // The copy starts inactive like its template, and shows only once its name, picture
            // and starting place are set.
            card.gameObject.IsActive = true;

            // Spreads the cards evenly about upright: seven faces give 21, 14, 7, 0, -7, -14 and
            // -21 degrees. Dividing by 2f keeps the half step of an even count, so two faces give
            // 3.5 and -3.5.
            var turn = Quaternion.FromEuler(0, 0, ((Faces.Length - 1) / 2f - i) * DegreesApart);
            card.transform.TurnLocallyTo(turn, SecondsPerCard);
            // The goal lies 7 units from the wrist in the turned direction, so an unturned card
            // ends at the hand's own origin. Only the move is waited for; the turn runs beside it
            // for the same time, and then the next card is dealt.
            yield return card.transform.MoveLocallyTo(Wrist - turn * Wrist, SecondsPerCard);
        }
    }
}

internal sealed class FanCard : Component, IOnClick
{
    private const float FlightSeconds = 0.4f;

    [Authored]
    public Transform Middle { get; set; } = null!;

    public void OnClick(PointerEventData pointer)
    {
        transform.SetParent(Middle);
        transform.TurnTo(Middle.Rotation, FlightSeconds);
        transform.MoveTo(Middle.Position, FlightSeconds);
    }
}
