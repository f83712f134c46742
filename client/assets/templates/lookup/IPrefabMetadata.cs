namespace zyv.core.prefabs;

/// <summary>A component at the top of a template that says what the template is good for.</summary>
public interface IPrefabMetadata<out MetaType>
{
    MetaType GetMetadata();
}
