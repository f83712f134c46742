namespace zyv.core.prefabs;

/// <summary>Describes the template that a caller wants. Its text form names it in the warning when there is none.</summary>
public interface IMetadataMatcher<in MetaType>
{
    bool Match(MetaType metadata);
}
