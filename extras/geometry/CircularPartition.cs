namespace Vesk.mathLib;

/// <summary>What belongs to which angle.</summary>
public readonly struct CircularPartition<T>(Dictionary<AngleRadians, T> partitionedInfo)
{
    public Dictionary<AngleRadians, T> PartitionedInfo { get; } = partitionedInfo;
}
