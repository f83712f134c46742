using Stage;

namespace zyv.core.loader.addresses;

/// <summary>Opens bundles for the <see cref="Addresses"/>, each once, and closes it after its last use.</summary>
public abstract class BundleProvider
{
    /// <summary>Must call <see cref="BundleOpening.Complete"/> before it returns.</summary>
    public abstract void Provide(BundleOpening handle);

    /// <param name="location">Where the bundle came from.</param>
    /// <param name="asset">What <see cref="Provide"/> gave for it.</param>
    public abstract void Release(BundleLocation location, object? asset);
}

/// <param name="InternalId">As the catalogue has it.</param>
public sealed record BundleLocation(string InternalId)
{
    public override string ToString() => InternalId;
}

/// <summary>What a provider gives for a bundle.</summary>
public interface IBundleResource
{
    Bundle? GetBundle();
}

/// <summary>A bundle that is wanted.</summary>
public sealed class BundleOpening(BundleLocation location)
{
    public BundleLocation Location => location;

    internal IBundleResource? Resource { get; private set; }

    internal bool Succeeded { get; private set; }

    public void Complete(IBundleResource? resource, bool succeeded) => (Resource, Succeeded) = (resource, succeeded);
}
