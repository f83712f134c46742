/*
 * Shows lobby data through its views and reads the scene back: pictures of seats, the lock with
 * its validator, two timer signs and a name. Show puts the data into a provider on a parent
 * object, hangs the views below it and runs two frames. A test that alters its data later has to
 * run frames of its own before it looks again.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.Drawing;
using Stage.UI;
using zyv.core.data;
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
        // The prototype's parent is inactive and lies outside the row, so it is not among the
        // images counted below.
        Show(game, row, new SceneObject("Seat", active: false) { prototype }, new SceneObject("Renderer")
        {
            new LobbyGamePlayerRenderer
            {
                // Of the two entries for Human the last one counts, so the expected pictures of
                // people are person and not computer.
                playerTypeOverrides = [new(PlayerType.Human, computer), new(PlayerType.CPU, computer), new(PlayerType.Human, person)],
                playerSlotPrototype = prototype,
                slotContainer = row.transform,
            },
        });
        Assert.That(row.GetAllBelow<Image>().Select(image => image.Sprite), Is.EqualTo([person, person, person, computer]));

        game.UpdateWith(Record(1, 1, Corvin));
        // After the update one person and one computer are left. Index 3 then becomes a person
        // too, which gives two people, and they come first in the row.
        game.PlayerData[3].GetOne<PlayerTypeData>().Type = PlayerType.Human;
        Host.RunFrames(2);
        Assert.That(row.GetAllBelow<Image>().Select(image => image.Sprite), Is.EqualTo([person, person, computer]));
    }

    [Test]
    public void The_lock_and_its_control_follow_the_password()
    {
        var record = Record(2, 0, Corvin);
        var (game, sign, validator) = (new PendingGameData(record), new SceneObject("Lock"), new LockedGameValidator());
        // The component that switches the sign sits on a different object, so it stays active
        // itself while the sign is off.
        Show(game, sign, new SceneObject("Renderers") { new EnableForGameHasPassword { target = sign }, validator });
        Assert.That((sign.IsActive, validator.Validate()), Is.EqualTo((false, false)));

        // Nothing but the password changes in the record, so both answers can turn only because of
        // it.
        record.HasPassword = true;
        game.UpdateWith(record);
        Host.RunFrames(1);
        Assert.That((sign.IsActive, validator.Validate()), Is.EqualTo((true, true)));
    }

    [TestCase(3, true)]
    [TestCase(4, false)]
    public void Only_the_shortest_timer_is_a_live_one(int minutes, bool isLive)
    {
        // Both signs start active, so in each case the renderer has to switch one of them off:
        // casual at 3 minutes, live at 4.
        var (live, casual) = (new SceneObject("Live"), new SceneObject("Casual"));
        Show(new ZOVMatchConfigData { TurnTimer = TimeSpan.FromMinutes(minutes) },
            live, casual, new SceneObject("Renderer") { new LobbyGameOptionsRenderer { liveTimer = live, casualTimer = casual } });
        Assert.That((live.IsActive, casual.IsActive), Is.EqualTo((isLive, !isLive)));
    }

    [Test]
    public void A_strangers_name_is_never_markup()
    {
        var label = new Label();
        // The name starts with a bold tag; the label must keep it as plain letters and have IsRaw
        // on.
        Show(new PendingGamePlayerAccountData(null, Corvin.username), new SceneObject("Name") { label, new PendingGamePlayerNameRenderer() });
        Assert.That((label.Text, label.IsRaw), Is.EqualTo(("<b>Corvin", true)));
    }

    private static Sprite Picture(string name) => new(PictureLoader.Shared.FromPixels(name, 1, 1, [default]));

    /// <summary>
    /// The data is in the provider before the whole tree enters the scene, so views find it from
    /// their first frame. They must hang below the object with the provider to share its data.
    /// </summary>
    private void Show(DataComponent data, params SceneObject[] views)
    {
        new SceneObject("Game") { new SubscriptionProvider { Data = new DataComposition(data) }, views }.EnterScene();
        Host.RunFrames(2);
    }
}
