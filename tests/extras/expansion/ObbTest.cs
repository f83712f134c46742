using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Services;
using Stage;
using Stage.Drawing;
using Tests.Loading;
using tricks;
using zyv.core;

namespace Tests;

/// <summary>A game whose picture "tables/oak" lies in its expansion file, and the server that has this file.</summary>
public abstract class ObbTest : ServerTest
{
    protected const string Md5 = "x-amz-meta-s3cmd-attrs: mode:33188,MD5:";

    private static readonly byte[] picture = new Sprite(PictureLoader.Shared.FromPixels("oak", 1, 1, [new(90, 60, 30)])).Texture.ToPng();

    protected static string Name { get; } = $"main.97.{ZYVApplication.identifier}.obb";

    /// <summary>What the server has. Most of it can't be compressed, so that it takes a while to come.</summary>
    protected static byte[] Whole { get; } = BundleFile.Of(("tables/oak.png", picture), ("tables/grain", RandomNumberGenerator.GetBytes(300_000)));

    private protected ContentServer Server { get; private set; } = null!;

    protected string Url => $"{Server.Url}/obb/{Name}";

    protected string Folder => Path.Combine(Host.Folders.Persistent, "obb");

    protected string Local => Path.Combine(Folder, Name);

    protected byte[]? LocalFile => File.Exists(Local) ? File.ReadAllBytes(Local) : null;

    /// <summary>What was asked of the server for each request: all, or a range.</summary>
    protected IEnumerable<string> Asked => Server.Requests.Select(request => request.Replace($"/obb/{Name}", "").Trim() is { Length: > 0 } range ? range : "all");

    [SetUp]
    public void Publish()
    {
        Directory.CreateDirectory(Folder);
        StartServer();
    }

    [TearDown]
    public void StopServer() => Server.Dispose();

    private protected void StartServer(X509Certificate2? certificate = null)
    {
        Server?.Dispose();
        Server = new ContentServer(certificate);
        Server.Put($"/obb/{Name}", Whole, Md5 + Convert.ToHexString(MD5.HashData(Whole)));
        TricksPrefs.ObbURL.SetWithoutSave(Server.Url);
    }

    protected void Keep(byte[] obb) => File.WriteAllBytes(Local, obb);
}
