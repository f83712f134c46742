using Vesk.context;

namespace Vesk.events;

/// <summary>
/// Something that happens in a game, by name. Fired, it says in which context; registered for, it may add conditions
/// on that context.
/// </summary>
/// <remarks>Two events of one name are two registrations: the reactor goes by the object.</remarks>
public sealed class Event(string name)
{
    private readonly List<Func<Context, bool>> propertiesPhrases = [];

    public string Name => name;

    /// <summary>Where the event was fired. Registrations have none.</summary>
    public Context? Context { get; private set; }

    public Event WithContext(Context context)
    {
        if (context is null)
            throw new ArgumentException("WithContext called on a null context");
        Context = new Context(context);
        return this;
    }

    public Event Where(Func<Context, bool> condition)
    {
        propertiesPhrases.Add(condition);
        return this;
    }

    /// <summary>Whether what was registered for this event should run now.</summary>
    public bool FiredBy(Event fired)
    {
        if (fired.Name != Name)
            return false;
        foreach (var holds in propertiesPhrases)
        {
            if (!holds(fired.Context!))
                return false;
        }
        return true;
    }
}
