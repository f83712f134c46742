using zyv.core.data;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>Shows a list of things, each of which is a composition.</summary>
public abstract class VersionedViewOfDataCompositions : VersionedView<IVersionedList<DataComposition>>;
