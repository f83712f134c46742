namespace zyv.core.match;

/// <summary>Tells the caller of a deletion whether there was a file to remove.</summary>
public sealed class DeleteStatus
{
    public bool deleted;
}
