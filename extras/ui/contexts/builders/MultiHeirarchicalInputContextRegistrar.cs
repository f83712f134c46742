/*
 * Maps ids to context builders, so that a transform can be handed to a builder by id alone. A
 * builder enters itself when it starts and leaves when it is destroyed; transforms can be passed
 * on only in between.
 */
using Stage;
using zyv.core.input.context;

namespace lib.vesk.src.input.context;

/// <summary>A service through which a template's controls join a context that the template can't refer to.</summary>
public sealed class MultiHeirarchicalInputContextRegistrar : Component
{
    private readonly Dictionary<string, CreateMultiHeirarchyInputContext> registrar = [];

    public void RegisterInputContext(string id, CreateMultiHeirarchyInputContext builder)
    {
        // The first builder keeps the id.
        if (!registrar.TryAdd(id, builder))
            Log.Error($"An input context with ID `{id}` has already been registered!");
    }

    public void RemoveInputContextFromRegister(string id, CreateMultiHeirarchyInputContext builder)
    {
        // A builder that was refused as a duplicate must not remove the entry of the one that
        // holds the id.
        if (registrar.GetValueOrDefault(id) == builder)
            registrar.Remove(id);
    }

    public void RegisterTransformWithInputContextByID(string id, Transform parent)
    {
        if (registrar.TryGetValue(id, out var builder))
            builder.RegisterHierarchyParent(parent);
        else
            Log.Error("ID doesn't match any registered input context in register");
    }
}
