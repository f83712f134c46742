using System.Globalization;
using System.Runtime.InteropServices;

namespace Utils;

public static partial class StringUtil
{
    /// <summary>The raw units of the text, two bytes each. Unlike an encoding it keeps broken texts as they are.</summary>
    public static byte[] GetBytes(string str) => MemoryMarshal.AsBytes(str.AsSpan()).ToArray();

    public static string GetString(byte[] bytes) => bytes.Length % 2 == 0
        ? new(MemoryMarshal.Cast<byte, char>(bytes))
        : throw new ArgumentException("A text has two bytes for each unit, so their number can't be odd.", nameof(bytes));

    public static byte[] HexStringToBytes(string hex)
    {
        if (hex.Length % 2 != 0)
            throw new InvalidOperationException("Hex string cannot contain an odd number of characters.");

        var bytes = new byte[hex.Length / 2];
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] = byte.Parse(hex.AsSpan(2 * i, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return bytes;
    }
}
