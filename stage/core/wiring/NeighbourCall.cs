namespace Stage;

/// <summary>
/// A wire for data that many objects share, such as an animation clip: it names a component class and reaches the one on the
/// object that uses the data.
/// </summary>
public abstract class NeighbourCall
{
    private protected NeighbourCall()
    {
    }

    public static NeighbourCall To<T>(Action<T> operation) where T : class => new NeighbourCall<T>(Operations.Checked(operation));

    public abstract void Run(SceneObject sceneObject);
}

internal sealed class NeighbourCall<T>(Action<T> operation) : NeighbourCall where T : class
{
    public override void Run(SceneObject sceneObject)
    {
        if (sceneObject.Get<T>() is not { } neighbour)
        {
            Log.Warning($"There is no {typeof(T).Name} to call.", sceneObject);
            return;
        }
        try
        {
            operation(neighbour);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, neighbour);
        }
    }
}
