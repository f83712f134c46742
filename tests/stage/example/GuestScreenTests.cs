/*
 * Plays the guest screen through on a host without a display, from the click into the field to the
 * new row.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests.Example;

public class GuestScreenTests
{
    [Test]
    public void An_invited_guest_joins_the_list_without_digits()
    {
        using var host = new HeadlessHost();
        GuestScreen.Build("Ann", "Ben").EnterScene();

        host.Click(Scenes.FindAt("Guests/Name")!);
        host.Type("Cl3eo");
        host.Click(Scenes.FindAt("Guests/Invite")!);
        // The row comes half a second after the click, so one second is enough.
        host.RunSeconds(1);

        var rows = Scenes.FindAt("Guests/List/Rows")!.GetAllBelow<Label>();
        Assert.That(rows.Select(row => row.Text), Is.EqualTo(["Ann", "Ben", "Cleo"]));
    }
}
