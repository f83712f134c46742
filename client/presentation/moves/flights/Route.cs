namespace marro;

/// <summary>What a command tells a <see cref="Flight"/> at its take-off.</summary>
/// <param name="To">The flight's request has this parent all the way.</param>
/// <param name="Layer">One of <see cref="MoveLayers"/>.</param>
internal readonly record struct Route(Spot To, int Layer)
{
    /// <summary>Where it begins, if not where the card is.</summary>
    public Spot? From { get; init; }

    /// <summary>If set, the goal goes along with the card's place in this pile.</summary>
    public ContainerView? Pile { get; init; }

    public bool Show { get; init; } = true;

    /// <summary>Names the copy of the path as the requester, instead of the command.</summary>
    public bool IsRequestedByPath { get; init; }
}
