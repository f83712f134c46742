using System.Collections;
using Stage;
using Vesk.json;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace vorn.src.menus;

/// <summary>Fetches the catalog, and hands it to the scene's <see cref="CatalogDialog"/>. After a failure that stays as it was.</summary>
public sealed class LoadCatalog : FailableCommand
{
    private const int Unreadable = -1;

    internal static string Folder => $"{Prefs.VersionURL.Get().Get()}catalog/";

    protected override IEnumerator execute()
    {
        // The time keeps caches on the way from answering.
        var request = new ZyvWebRequestCommand($"{Folder}vantle.json?{Host.Current.Time.GetUtcNow().ToUnixTimeMilliseconds()}") { LogsErrors = false };
        yield return request;
        Outcome = request.Status();
        if (Outcome.Failed)
            yield break;

        if (JSON.Deserialize<Catalog>(request.Response.Text) is { catalog: not null } catalog)
            Finder.TryFind<CatalogDialog>()?.Configure(catalog);
        else
            Outcome = new ErrorInfo { Code = Unreadable, Exception = new Exception("The catalog can't be read.") };
    }
}
