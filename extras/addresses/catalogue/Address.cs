namespace zyv.core.loader.addresses;

/// <summary>Where an address of a catalogue leads: to one of the engine's <see cref="Stage.Assets"/>, or into a bundle.</summary>
/// <param name="Asset">Its name there.</param>
/// <param name="Bundle">What the <see cref="BundleProvider"/> knows the bundle by: the path of its file, unless another provider is chosen.</param>
public sealed record Address(string Asset, string? Bundle = null);
