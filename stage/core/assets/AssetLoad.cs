namespace Stage;

/// <summary>An asset on its way.</summary>
public sealed class AssetLoad<T> : Operation where T : class
{
    private bool isDone;

    internal AssetLoad(string name) => _ = LoadAsync(World.Current.Assets, name);

    /// <summary>None until it is done, and also when there is no such asset.</summary>
    public T? Asset { get; private set; }

    public override bool IsDone => isDone;

    public override float Progress => isDone ? 1 : 0;

    private async Task LoadAsync(AssetShelf shelf, string name)
    {
        try
        {
            Asset = shelf.Find<T>(name);
            if (Asset is null && await BackgroundWork.Start(() => shelf.LoadFromSources(name, typeof(T))) is { } found)
                Asset = shelf.Keep<T>(name, found);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"\"{name}\" could not be loaded");
        }
        isDone = true;
    }
}
