using Stage;
using Stage.UI;
using zyv.core;

namespace marro;

/// <summary>Makes the field beside it set its one line anew at every change.</summary>
public sealed class SingleLineTextHack : Component, IOnCreated, IOnDestroyed
{
    private TextField? input;

    public void OnCreated()
    {
        input = this.GetComponentOrThrow<TextField>();
        input.onChanged.Add(Redraw);
    }

    public void OnDestroyed() => input?.onChanged.Remove(Redraw);

    // A field shows its text afresh whenever its kind of lines changes.
    private void Redraw(string text)
    {
        input!.Lines = FieldLines.SeveralEnterSubmits;
        input.Lines = FieldLines.One;
    }
}
