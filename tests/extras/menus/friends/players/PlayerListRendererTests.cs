/*
 * Checks that PlayerListRenderer makes one row for each player from a template and clears them on
 * the next Init.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;

namespace Tests;

public sealed class PlayerListRendererTests : ClientTest
{
    [Test]
    public void Each_name_stands_as_its_player_wrote_it_and_none_outlives_its_list()
    {
        var (label, divider) = (new Label(), new SceneObject("Divider"));
        var template = new PlayerListRendererView { label = label, divider = divider };
        var row = new SceneObject("Row");
        var names = new PlayerListRenderer { listItemPrefab = template, container = row.transform };
        new SceneObject("Game")
        {
            // The templates lie outside the row, so the label of the template is not counted.
            names, row, new SceneObject("Templates", active: false) { new SceneObject("Name") { template, label, divider } },
        }.EnterScene();

        names.Init([new() { playerName = "<b>Ada", showDivider = true }, new() { playerName = "Bo" }, new() { playerName = "<b>Cleo", style = "ai" }]);
        // A plain name is shown raw, so "<b>Ada" needs no change. The "ai" style needs markup, so
        // the name's own "<" is escaped as "<lt>".
        Assert.That(row.GetAllBelow<Label>().Select(name => (name.Text, name.IsRaw, name.transform.Children[0].gameObject.IsActive)),
            Is.EqualTo([("<b>Ada", true, true), ("Bo", true, false), ("<style=ai><lt>b>Cleo</style>", false, false)]));

        names.Init([]);
        // The old rows may take until the next frame to go.
        Host.RunFrames(1);
        Assert.That(row.GetAllBelow<Label>(), Is.Empty);
    }
}
