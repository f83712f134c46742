using Stage;

namespace marro;

/// <summary>One hint that a hinter can show: its flavour, and where its view comes from.</summary>
public sealed class HintViewModel : LocalData<string>
{
    [Authored]
    public string flavor = HintManager.Default;

    [Authored]
    public InstantiationMode instantiationMode;

    /// <summary>The view in use. For <see cref="InstantiationMode.Instance"/>, it is part of the hinter's template.</summary>
    [Authored]
    public HintView? instance;

    [Authored]
    public HintView? prefab;

    /// <summary>What a view made from <see cref="prefab"/> is put under; without it, the hinter.</summary>
    [Authored]
    public Transform? container;

    public string GetKey() => flavor;

    public enum InstantiationMode
    {
        Instance = 0,

        /// <summary>Made at the first hint of its flavour.</summary>
        Prefab = 1,
    }
}
