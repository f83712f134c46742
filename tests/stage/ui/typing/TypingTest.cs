using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

/// <summary>A field of 200 by 60 pixels, whose text and selection are written as "be[for]e" or "car|et".</summary>
public abstract class TypingTest : InterfaceTest
{
    protected TextField Field { get; private set; } = null!;

    protected Label Label => Field.Label!;

    protected string Marked
    {
        get => Field.Selection is var (start, end) && start == end
            ? Field.Text.Insert(start, "|")
            : Field.Text.Insert(Field.Selection.End, "]").Insert(start, "[");
        set
        {
            Field.BeginEditing();
            Field.Text = string.Concat(value.Split('|', '[', ']'));
            var start = value.IndexOfAny(['|', '[']);
            Field.Selection = (start, value.Contains(']') ? value.IndexOf(']') - 1 : start);
            Happened.Clear();
        }
    }

    [SetUp]
    public void AddField()
    {
        Field = AddField("Field", Place.TopLeft(100, 100, 200, 60));
        Field.onSubmit.Add(text => Happened.Add($"submit {text}"));
        Field.onEditEnded.Add(text => Happened.Add($"end {text}"));
    }

    protected TextField AddField(string name, RectangleTransform place, SceneObject? below = null)
    {
        var (label, hint) = (new Label(), new Label("Your name"));
        var field = Add(name, place, new TextField { Label = label, Placeholder = hint }, below);
        field.gameObject.Add(new SceneObject("Hint") { hint });
        field.gameObject.Add(new SceneObject("Text") { label });
        return field;
    }

    /// <summary>Keys as in "Control+Left", and text in quotes, with blanks between them; "_" types a blank.</summary>
    protected void Play(string script)
    {
        foreach (var step in script.Split(' '))
        {
            if (step.StartsWith('\''))
                Host.Type(step.Trim('\'').Replace('_', ' '));
            else
                Host.Press([.. step.Split('+').Select(Enum.Parse<Key>)]);
        }
    }

    /// <summary>On the screen, just behind the gap before that character of an unscrolled label.</summary>
    protected Vector2 Gap(int place) => Label.Rectangle.LocalToScreen(Label.Origin + Label.Layout.PlaceOf(place) + new Vector2(1, 4));
}
