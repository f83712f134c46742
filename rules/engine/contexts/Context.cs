using System.Text;
using Vesk.entities;
using Vesk.utils.ids;
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;

namespace Vesk.context;

/// <summary>
/// Who acts, on what, and with which named parameters. Every action of the rules runs with one.
/// </summary>
/// <remarks>
/// A context is a value: whatever changes one returns a new one, except <see cref="CopyParameters"/>. Copies share the
/// map of parameters until one of them changes it.
/// </remarks>
public sealed class Context
{
    private static readonly Dictionary<string, object?> NoParameters = [];

    private readonly object? target;
    private Dictionary<string, object?>? parameters;
    private bool parametersAreShared;

    /// <summary>On whose behalf the action runs. Only the actions of a match without entities have none.</summary>
    public Entity Source { get; }

    public Context(Entity source) : this(source, source) { }

    public Context(Entity source, object? target)
    {
        Source = source;
        this.target = target;
    }

    public Context(Context context) : this(context, context.target) { }

    public Context(Context context, object? target)
    {
        Source = context.Source;
        this.target = target;
        if (context.parameters is null)
            return;

        parameters = context.parameters;
        parametersAreShared = context.parametersAreShared = true;
    }

    /// <summary>The target as an entity. It is an error to ask when the target is something else.</summary>
    public Entity Target => target as Entity ?? GetTarget<Entity>();

    public IReadOnlyDictionary<string, object?> Parameters => parameters ?? NoParameters;

    public Context WithTarget(object? target) => new(this, target);

    /// <summary>A copy in which one more parameter is set.</summary>
    public Context Where(string key, object? value)
    {
        var copy = new Context(this);
        copy.OwnParameters()[key] = value;
        return copy;
    }

    /// <summary>A copy that has this parameter alone.</summary>
    public Context WithParameter(string key, object? value) =>
        new(Source, target) { parameters = new Dictionary<string, object?> { [key] = value } };

    /// <summary>Takes over every parameter of the other context. The only change that a context allows.</summary>
    public Context CopyParameters(Context other)
    {
        if (other.parameters is null || other.parameters == parameters)
            return this;

        var own = OwnParameters();
        foreach (var (key, value) in other.parameters)
            own[key] = value;
        return this;
    }

    public bool TargetIs<T>() => target is T;

    public T GetTarget<T>() => target switch
    {
        T wanted => wanted,
        null => throw new InvalidOperationException($"Target is null in GetTarget {typeof(T).Name}"),
        _ => throw new InvalidOperationException(
            $"Trying to get {target.GetType().Name} out of a context as {typeof(T).Name}"),
    };

    /// <summary>The target itself, or the first entity that a player's answer chose.</summary>
    public Entity? GetTargetEntity(Match m)
    {
        if (target is Entity entity)
            return entity;

        var answer = GetTarget<EntityIDTargetResponses>();
        if (Find(m, answer.entityID) is null || answer.targetResponses is not { Length: > 0 } responses)
            return null;
        return Find(m, ((EntityListTargetResponse)responses[0]).EntityList.FirstOrDefault());
    }

    /// <summary>The entity for which a player's answer chose.</summary>
    public Entity? GetFirstSelection(Match m) => Find(m, GetTarget<EntityIDTargetResponses>().entityID);

    public override string ToString()
    {
        var text = new StringBuilder($"[Context Source:{Source}, target:{target},");
        foreach (var (key, value) in Parameters)
            text.Append(key).Append('=').Append(value);
        return text.Append(']').ToString();
    }

    private Dictionary<string, object?> OwnParameters()
    {
        if (parameters is null)
            parameters = [];
        else if (parametersAreShared)
            parameters = new Dictionary<string, object?>(parameters);
        parametersAreShared = false;
        return parameters;
    }

    private static Entity? Find(Match m, EntityID? id) => id is null ? null : m.Entities.GetValueOrDefault(id);
}
