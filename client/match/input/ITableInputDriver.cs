namespace vorn.src.match.input;

/// <summary>A driver of its own for presses on the table. Dialogs that cover the table switch it off.</summary>
public interface ITableInputDriver
{
    bool disableSelections { get; set; }
}
