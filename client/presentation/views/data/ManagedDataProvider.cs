using Stage;
using zyv.core.data;

namespace marro;

/// <summary>Hands one composition to the <see cref="ManagedDataObserver"/>s on and below its object. A view fills the one beside it.</summary>
public class ManagedDataProvider : Component
{
    private readonly HashSet<ManagedDataObserver> observers = [];

    public DataComposition? Data
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Republish();
        }
    }

    /// <summary>To call when the composition got another part.</summary>
    public void Republish()
    {
        foreach (var observer in observers)
            observer.Republish();
    }

    public void AddObserver(ManagedDataObserver observer)
    {
        observers.Add(observer);
        observer.Republish();
    }

    public void RemoveObserver(ManagedDataObserver observer) => observers.Remove(observer);
}
