using System.Security.Cryptography;
using SkiaSharp;

namespace Tests;

/// <summary>A picture to compare with others. Where that fails, the message names the files that show both; nothing is written before.</summary>
public sealed class Shot(byte[] png)
{
    private readonly byte[] png = png;

    public Shot(SKBitmap picture) : this(Pictures.ToPng(picture))
    {
    }

    public override bool Equals(object? other) => other is Shot shot && png.AsSpan().SequenceEqual(shot.png);

    public override int GetHashCode() => png.Length;

    /// <summary>Keeps the picture. Its name stays the same as long as it does.</summary>
    public override string ToString() =>
        Pictures.Keep($"{TestContext.CurrentContext.Test.MethodName}-{Convert.ToHexStringLower(SHA1.HashData(png))[..8]}", png);
}
