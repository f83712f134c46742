using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>The entity by which a computer player would pursue an intent.</summary>
public sealed record IntentTarget(IntentFitness intentFitness, EntityID target);
