namespace zyv.core.data;

/// <summary>Anything that is described by a composition.</summary>
public interface IDataComposition
{
    DataComposition Composition { get; }
}
