/*
 * Gives the bundle tests a content server and a game that loads from it. Publish, Ship and
 * Withdraw change the manifest held here and put it on the server at once; StartGame then builds a
 * manager and a facade that read it. A test may call StartGame repeatedly to play several runs,
 * because server and player's folder stay as they are. Commands are driven to their end by Finish,
 * and the errors and reattempts reported meanwhile gather in Happened.
 */
using System.IO.Hashing;
using System.Text;
using Services;
using Stage;
using Tests.Loading;
using Vesk.json;
using zyv.core;
using zyv.core.bundles;
using zyv.core.commands;

namespace Tests.Bundles;

/// <summary>A content server with bundles, and a game that loads them.</summary>
public abstract class BundlesTest : ServerTest
{
    private AssetBundleManifestV3 manifest = null!;

    protected ContentServer Server { get; private set; } = null!;

    protected AssetManager Facade { get; private set; } = null!;

    protected ContentServerBundleManager Bundles => (ContentServerBundleManager)Facade.bundleManager!;

    [SetUp]
    public void OpenServer() => (Server, manifest) = (new ContentServer(), new AssetBundleManifestV3());

    [TearDown]
    public void CloseServer() => Server.Dispose();

    /// <summary>Adds a bundle, or a further language, or replaces either. It holds a text asset of the name "cards-text".</summary>
    /// <returns>Its file.</returns>
    protected byte[] Publish(string bundle, string text = "", string locale = "en_US", int version = 1, params (string Name, byte[] Content)[] others)
    {
        (string Name, byte[] Content)[] files = [($"{bundle}-text.txt", Encoding.UTF8.GetBytes(text)), .. others];
        var zipFile = BundleFile.Of(files);
        Server.Put(PathOf(bundle, locale), zipFile);

        // The checksum is that of these very bytes, so other content put under the same path later
        // counts as damaged.
        var listing = new ListingPlatformVersioning { locale = locale, version = version, CRC = Crc32.HashToUInt32(zipFile) };
        // Has to be looked up before Withdraw drops it, since its other languages are carried
        // over. Publishing de_DE after en_US thus lists both. The precached copies are not carried
        // over, so Ship must come after Publish.
        var earlier = manifest.bundles.FirstOrDefault(other => other.name == bundle);
        Withdraw(bundle);
        manifest.bundles = [.. manifest.bundles, new AssetBundleDescriptorV3
        {
            name = bundle,
            assets = [.. files.Select(file => new zyv.core.bundles.Asset { name = Path.GetFileNameWithoutExtension(file.Name) })],
            versionings = [.. earlier?.versionings.Where(other => other.locale != locale) ?? [], listing],
        }];
        PublishManifest();
        return zipFile;
    }

    /// <summary>Lists an English copy that comes with the program.</summary>
    protected void Ship(string bundle, int version)
    {
        // Throws unless the bundle has been published before.
        manifest.bundles.Single(other => other.name == bundle).precached = [new() { alt_locale = "en_US", alt_version = version }];
        PublishManifest();
    }

    protected void Withdraw(string bundle)
    {
        manifest.bundles = [.. manifest.bundles.Where(other => other.name != bundle)];
        PublishManifest();
    }

    /// <summary>As the game would at its start, with the player's folder as the last run has left it.</summary>
    protected void StartGame(int downloadsAtOnce = 4, bool waits = true)
    {
        // A second start ends the first game, so that two facades don't work side by side.
        if (Facade.IsLive())
            Facade.gameObject.DestroyNow();
        var manager = new ContentServerBundleManager();
        Facade = new AssetManager { bundleManager = manager };
        new SceneObject("Bundles", Finder.TAG) { manager, Facade }.EnterScene();
        Facade.InitConfig(new Config(Happened, Server.Url) { MaxConcurrentRequests = downloadsAtOnce });
        if (waits)
            Host.RunUntil(() => Facade.Initialized);
    }

    protected T Finish<T>(T? request) where T : Command
    {
        // The limit leaves room for a stalled download, which alone takes 30 seconds before it
        // begins anew.
        Host.RunUntil(() => request!.Completed, seconds: 100);
        return request!;
    }

    protected string? TextOf(string asset) => Finish(Facade.Get<TextAsset>(asset, RequestPriority.Normal)).Asset?.Text;

    /// <summary>The bundles that the server was asked for, as "en_US/cards".</summary>
    protected string Downloads() => string.Join(' ', Server.Requests.Where(path => path.EndsWith(".tamsa3d")).Select(path => path["/android/".Length..^".tamsa3d".Length]));

    /// <summary>
    /// Downloads cuts the same beginning and ending off again, so the two have to change together.
    /// </summary>
    protected static string PathOf(string bundle, string locale = "en_US") => $"/android/{locale}/{bundle}.tamsa3d";

    private void PublishManifest()
    {
        // Raised before both files are written, so that they agree. A new number is what makes the
        // next run fetch the manifest. Publish gets here twice, the first time through Withdraw.
        manifest.version++;
        Server.Put("/version", Encoding.UTF8.GetBytes($"{manifest.version}\n"));
        Server.Put("/android/manifest.json", Encoding.UTF8.GetBytes(JSON.ToJSON(manifest)));
    }

    /// <summary>Writes down what is reported.</summary>
    private sealed class Config(List<string> happened, string server) : AssetBundleConfig(server, $"{server}/version")
    {
        /// <summary>
        /// Tests compare this text literally, as in "manifest: 3700010".
        /// </summary>
        public override void HandleError(string request, string reason) => happened.Add($"{request}: {reason}");

        public override void HandleReattempt(string request, int number, string status) => happened.Add($"{request} {number} {status}");
    }
}
