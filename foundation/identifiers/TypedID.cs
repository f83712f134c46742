using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;

namespace Vesk.utils.ids;

/// <summary>
/// A GUID that says what kind of thing it names, so that nobody passes an entity where a game is expected.
/// </summary>
/// <remarks>
/// The kind guards the compiler only. At run time the GUID alone counts: an <see cref="EntityID"/> and a
/// <see cref="GameID"/> of one GUID are equal and collide as dictionary keys.
/// </remarks>
[Serializable]
public abstract class TypedID : IComparable<TypedID>, IEquatable<TypedID>, ISerializationCallbacks
{
    private Guid _ID;
    private string? serializedID;

    protected TypedID(string id)
    {
        ArgumentNullException.ThrowIfNull(id);
        _ID = Guid.Parse(id);
    }

    protected TypedID(Guid id) => _ID = id;

    public static bool operator ==(TypedID? id1, TypedID? id2) => Equals(id1, id2);
    public static bool operator !=(TypedID? id1, TypedID? id2) => !Equals(id1, id2);

    public static explicit operator Guid(TypedID? id) => id is null ? Guid.Empty : id._ID;

    [return: NotNullIfNotNull(nameof(id))]
    public static explicit operator string?(TypedID? id) => id?.ToString();

    protected static bool Equals(TypedID? id1, TypedID? id2) =>
        ReferenceEquals(id1, id2) || (id1 is not null && id2 is not null && id1._ID == id2._ID);

    /// <summary>Null comes first.</summary>
    protected static int Compare(TypedID? id1, TypedID? id2)
    {
        if (ReferenceEquals(id1, id2))
            return 0;
        if (id1 is null)
            return -1;
        return id2 is null ? 1 : id1.CompareTo(id2);
    }

    public bool Equals(TypedID? other) => other is not null && _ID == other._ID;
    public override bool Equals(object? obj) => obj is TypedID other && _ID == other._ID;
    public bool IdEquals(TypedID other) => _ID == other._ID;

    public int CompareTo(TypedID? other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return _ID.CompareTo(other._ID);
    }

    /// <summary>The same on every platform and run, unlike the hash of <see cref="Guid"/>, which promises neither.</summary>
    public override int GetHashCode()
    {
        Span<byte> bytes = stackalloc byte[16];
        _ID.TryWriteBytes(bytes);
        var first = BinaryPrimitives.ReadInt32LittleEndian(bytes);
        var second = BinaryPrimitives.ReadUInt16LittleEndian(bytes[4..]);
        var third = BinaryPrimitives.ReadUInt16LittleEndian(bytes[6..]);
        return first ^ ((second << 16) | third) ^ ((bytes[10] << 24) | bytes[15]);
    }

    public override string ToString() => _ID.ToString();

    public void OnBeforeSerialize() => serializedID = ToString();

    public void OnAfterDeserialize()
    {
        if (Guid.TryParse(serializedID, out var stored))
            _ID = stored;
    }
}
