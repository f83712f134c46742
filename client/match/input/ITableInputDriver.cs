namespace vorn.src.match.input;

/// <summary>
/// Hears the presses on a table of the older kind. Dialogs that cover such a table switch it off; the card game's own has none, and
/// there a dialog's input context does the same.
/// </summary>
public interface ITableInputDriver
{
    bool disableSelections { get; set; }
}
