using Stage;
using zyv.core.data;
using zyv.core.input.context;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.prompters;

// From a prompt to the object that shows it.
public sealed partial class GenericPrompter
{
    /// <summary>Templates that are tried first, in this order.</summary>
    [Authored]
    public PrefabByFlavorMetadata[] preloadedPrompts = [];

    public PrefabByFlavorLoader? PrefabLoader => Get<PrefabByFlavorLoader>();

    /// <summary>What a template is chosen by: the name of the prompt's class, and the prompt's own tags.</summary>
    public static PrefabFlavorContext TagsOf(IPrompt prompt) => new([prompt.GetType().Name, .. (prompt as IPrefabPrompt)?.PrefabLookupTags ?? []]);

    private SceneObject? getPromptInstance(IPrompt prompt)
    {
        var tags = TagsOf(prompt);
        var copy = preloadedPrompts.FirstOrDefault(template => tags.Match(template.GetMetadata()))?.Copy(transform)
            ?? PrefabLoader?.GetAndInstantiatePrefab(tags, transform);
        return copy?.gameObject;
    }

    private void Introduce(IPrompt prompt, SceneObject instance, bool syncInputLayerToScope)
    {
        if (syncInputLayerToScope)
        {
            foreach (var builder in instance.GetAllBelow<CreateInputContext>(includeInactive: true))
                builder.UpdateContextLayer(scopes.FirstOrDefault()?.layer ?? 0, combineLayers: false);
        }

        if (prompt is IPromptWithData withData)
            instance.GetComponentForced<SubscriptionProvider>().Data = withData.PromptData;

        foreach (var behaviour in instance.GetAllBelow<PromptBehaviour>())
            behaviour.Initialize(prompt);
    }
}
