/*
 * Gives tests of news pictures their common ground. The set-up points the host at the test
 * services and adds the managers; a test then fills Services and calls Place last, because the
 * provider begins to fetch once it is added.
 */
using SkiaSharp;
using zyv.core.duzaRozuv;
using zyv.core.loader;
using zyv.core.session;

namespace Tests.News;

/// <summary>News that come with pictures, from the services.</summary>
public abstract class NewsPicturesTest : ServicesTest
{
    [SetUp]
    public void UseNews()
    {
        Host.UseNews(Services);
        Managers.Add(new SessionProvider());
        Managers.Add(Loader.OverResources());
    }

    protected DuzaRozuvProvider Place() => Managers.Add(new DuzaRozuvProvider { client = "tricks" });

    /// <summary>A tile for each of the pictures.</summary>
    protected static string Feed(params string[] pictures)
    {
        var tiles = pictures.Select(static picture =>
            $$$"""{"id":"1","properties":{"internalName":"one","tileType":{"typeName":"news","mainImageHorizontal":{"bundle":{"en_US":"{{{picture.Replace(@"\", @"\\")}}}"} } } } }""");
        return $$"""{"tiles":[{{string.Join(',', tiles)}}]}""";
    }

    protected static byte[] Picture(int width, int height)
    {
        // Encodes a real PNG, so that size and content hold up when it is decoded.
        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.Orange);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
