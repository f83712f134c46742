/*
 * Puts lobby data into a small scene and reads back what the views make of it: pictures of seats,
 * the answer of a validator, two timer signs and a name. Each test hands its data and views to
 * Show. Where the data changes afterwards, the test runs frames before it looks again.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.Drawing;
using Stage.UI;
using static ravirorade.data.PlayerTypeData;

namespace Tests;

public sealed class LobbyRenderersTests : LobbyTest
{
    [Test]
    public void Pictures_of_seats_come_and_go_with_people_first()
    {
        var (person, computer) = (Picture("Person"), Picture("Computer"));
        var game = new PendingGameData(Record(3, 1, Corvin));
        var (row, prototype) = (new SceneObject("Row"), new Image());
        // The prototype hangs under an inactive object outside the row, so the images counted
        // below are just those that the renderer put into the row.
        Show(game, row, new SceneObject("Seat", active: false) { prototype }, new SceneObject("Renderer")
        {
            new LobbyGamePlayerRenderer
            {
                // Human is listed twice and the later entry wins: people must show person, not
                // computer.
                playerTypeOverrides = [new(PlayerType.Human, computer), new(PlayerType.CPU, computer), new(PlayerType.Human, person)],
                playerSlotPrototype = prototype,
                slotContainer = row.transform,
            },
        });
        Assert.That(row.GetAllBelow<Image>().Select(image => image.Sprite), Is.EqualTo([person, person, person, computer]));

        // The update leaves one person and one computer. Turning the seat at index 3 into a
        // person's makes two people, and both must stand before the computer.
        game.UpdateWith(Record(1, 1, Corvin));
        game.PlayerData[3].GetOne<PlayerTypeData>().Type = PlayerType.Human;
        Host.RunFrames(2);
        Assert.That(row.GetAllBelow<Image>().Select(image => image.Sprite), Is.EqualTo([person, person, computer]));
    }

    [Test]
    public void A_control_for_locked_games_follows_the_password()
    {
        var record = Record(2, 0, Corvin);
        var (game, validator) = (new PendingGameData(record), new LockedGameValidator());
        Show(game, new SceneObject("Control") { validator });
        Assert.That(validator.Validate(), Is.False);

        // The same record is altered and handed in again, so the password is the one difference
        // between the two answers.
        record.HasPassword = true;
        game.UpdateWith(record);
        Host.RunFrames(1);
        Assert.That(validator.Validate());
    }

    /// <summary>
    /// The cases lie on both sides of the limit: 3 minutes count as live, 4 as casual.
    /// </summary>
    [TestCase(3, true)]
    [TestCase(4, false)]
    public void Only_the_shortest_timer_is_a_live_one(int minutes, bool isLive)
    {
        var (live, casual) = (new SceneObject("Live"), new SceneObject("Casual"));
        Show(new ZOVMatchConfigData { TurnTimer = TimeSpan.FromMinutes(minutes) },
            live, casual, new SceneObject("Renderer") { new LobbyGameOptionsRenderer { liveTimer = live, casualTimer = casual } });
        Assert.That((live.IsActive, casual.IsActive), Is.EqualTo((isLive, !isLive)));
    }

    [Test]
    public void A_strangers_name_is_never_markup()
    {
        // The user name begins with a bold tag, which must stay in the text letter by letter.
        var label = new Label();
        Show(new PendingGamePlayerAccountData(null, Corvin.username), new SceneObject("Name") { label, new PendingGamePlayerNameRenderer() });
        Assert.That((label.Text, label.IsRaw), Is.EqualTo(("<b>Corvin", true)));
    }

    /// <summary>
    /// One pixel is enough, since the tests compare the sprites and not what they show.
    /// </summary>
    private static Sprite Picture(string name) => new(PictureLoader.Shared.FromPixels(name, 1, 1, [default]));
}
