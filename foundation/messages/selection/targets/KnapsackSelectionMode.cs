namespace Networking.selection;

/// <summary>On which side of the target weight the sum may miss it.</summary>
public enum KnapsackSelectionMode
{
    AsMuchAsPossibleButNoMoreThan = 0,
    AsLittleAsPossibleButNoLessThan = 1,
}
