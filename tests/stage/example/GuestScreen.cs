/*
 * Builds the whole guest screen as one tree of scene objects, which the caller has to enter into
 * the scene. The row, the view, the field and the list are made first, because GuestList and the
 * tree must hold the same objects. The button and the field's submit both lead to
 * GuestList.Invite.
 */
using Stage;
using Stage.Events;
using Stage.UI;

namespace Tests.Example;

/// <summary>The screen of the interface's guide: a list, a field that refuses digits, and a button.</summary>
public static class GuestScreen
{
    private static readonly TextStyle Body = new("Open Sans", 20) { Colour = Colour.Black };
    private static readonly PanelLook Paper = PanelLook.Plain(Colour.White, radius: 10);

    public static SceneObject Build(params string[] guests)
    {
        // Placed in an inactive object below, it serves as the template that GuestList copies for
        // each guest.
        var row = new Label("", Body) { IsRaw = true };
        var view = new ScrollView { Content = Place.AlongTop(0) };
        // The validator answers a digit with '\0', which drops it: typing "Cl3eo" leaves "Cleo".
        var field = new TextField
        {
            Label = new Label("", Body, Alignment.Left),
            Validator = static (text, position, character) => char.IsDigit(character) ? '\0' : character,
        };
        var list = new GuestList { Guests = guests, Row = row, List = view, NewName = field };
        field.onSubmit.Call(list, static list => list.Invite());

        // The view's Content is the place of "Rows", so copied rows join the vertical layout
        // there, and the fitter adapts the height to them.
        return new SceneObject("Guests")
        {
            new EventSystem(), new PlainInputModule(),
            new Canvas { ReferenceSize = new Vector2(1280, 800) }, new CanvasRayCaster(), list,
            new SceneObject("List")
            {
                Place.Top(0, 100, 600, 400), new Panel(Paper), new Mask(), view,
                new SceneObject("Rows")
                {
                    view.Content, new VerticalLayout { Spacing = 8, Padding = new Border(16) }, new ContentFitter { Height = Fit.Preferred },
                    new SceneObject("Row", active: false) { row },
                },
            },
            new SceneObject("Name") { Place.Top(-80, 520, 440, 48), new Panel(Paper), field, new SceneObject("Text") { Place.Fill(16, 0, 16, 0), field.Label } },
            new SceneObject("Invite")
            {
                Place.Top(230, 520, 140, 48), new Panel(Paper), new Label("<b>Invite</b>", Body, Alignment.Centre),
                new Button().Calls(list, static list => list.Invite()),
            },
        };
    }
}
