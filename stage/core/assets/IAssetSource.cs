namespace Stage;

/// <summary>Finds assets that nobody registered one by one.</summary>
public interface IAssetSource
{
    /// <summary>None when there is no such asset. Called on any thread.</summary>
    Asset? Load(string name, Type type);
}
