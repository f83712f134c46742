namespace Networking.selection.messages;

/// <summary>A request with free parameters that only the asking rule and the view that shows it understand.</summary>
public interface ISelectionParams
{
    Dictionary<string, object?>? Params { get; }
}
