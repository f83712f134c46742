namespace Networking.selection.messages;

/// <summary>Ties an answer to its request: both carry the same number.</summary>
public interface ISelectionCounter
{
    int GetCounter();
}
