using Vesk.utils;

namespace zyv.core.data;

/// <summary>A map whose changes are polled.</summary>
public interface IVersionedMap<K, V> : IVersionedModel, IDictionary<K, V>;
