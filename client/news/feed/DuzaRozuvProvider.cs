using System.Collections;
using marro;
using Stage;
using Vesk.json;
using Vesk.json.exceptions;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.duzaRozuv.messages;
using zyv.core.networking;
using zyv.core.networking.commands;
using zyv.core.session;

namespace zyv.core.duzaRozuv;

/// <summary>
/// Fetches the news once in a run, and keeps what the menus show of them. Nobody waits for it: without an answer it never is
/// <see cref="Initialized"/>, and the menus show no news.
/// </summary>
public partial class DuzaRozuvProvider : Component, IOnStarted, IOnDestroyed
{
    public const string layoutHorizontal = "Horizontal";
    public const string layoutVertical = "Vertical";
    public const string layoutRectangle = "Rectangle";

    public const string alertType = "alert";
    public const string shopType = "shop";
    public const string newsType = "news";
    public const string eventType = "event";

    public const int promptDataMaxTileCount = 8;

    /// <summary>In seconds: how often the older menus look whether there is something to open.</summary>
    public const float DuzaRozuvDialogUpdateTime = 5;

    private readonly List<DataComposition> duzaRozuvData = [];
    private bool haveUnseenAlert;
    private bool haveUnseenTile;
    private SessionProvider? session;

    /// <summary>The name by which the service knows the game.</summary>
    [Authored]
    public string client = "";

    /// <summary>Off where the news come as a message of the server instead.</summary>
    [Authored]
    public bool requestOnStart = true;

    /// <summary>Whether there is a service to ask. Without one, nobody needs this.</summary>
    public static bool IsConfigured => !ServerAddress.IsPlaceholder(Prefs.DuzaRozuvURL);

    /// <summary>The news are there, and their pictures as far as they came in time.</summary>
    public bool Initialized { get; private set; }

    /// <summary>The alert, if there is one, and then the tiles, in the order of the feed.</summary>
    public IReadOnlyList<DataComposition> DuzaRozuvData => duzaRozuvData;

    /// <summary>Copies of the tiles, in the shapes that the news prompt has for them.</summary>
    public VersionedList<DataComposition> DuzaRozuvPromptData { get; } = [];

    /// <summary>Others can only clear it.</summary>
    public bool HaveUnseenAlert { get => haveUnseenAlert; set => haveUnseenAlert &= value; }

    /// <inheritdoc cref="HaveUnseenAlert"/>
    public bool HaveUnseenTile { get => haveUnseenTile; set => haveUnseenTile &= value; }

    public void OnStarted()
    {
        session = SessionProvider.Find();
        if (requestOnStart)
            Request();
        else
            session.AddListener<DuzaRozuvFound>(handle);
    }

    public void OnDestroyed() => session?.RemoveListener<DuzaRozuvFound>(handle);

    public void Request() => StartRoutine(Fetch());

    public void handle(DuzaRozuvFound message) => SetUp(message);

    /// <summary>Whether an offer of the shop is made to this player.</summary>
    protected virtual bool EvaluatePredicateForData(DataComposition data) => false;

    private IEnumerator Fetch()
    {
        string address = Prefs.DuzaRozuvURL;
        if (address == "")
        {
            Log.Warning("DuzaRozuv URL not specified.");
            yield break;
        }

        // Texts that are published may be those of an alert.
        if (Finder.TryFind<BroadcastContentProvider>(out var published))
            yield return published.WaitForLoc();

        var request = new ZyvWebRequestCommand($"{address}get?client={client}&platform=Android", requestInitializer: TokenHeader.Add) { LogsErrors = false };
        yield return request;
        if (request.Status().Failed)
            yield break;

        var reading = new TaskCommand<DuzaRozuvFound?>(BackgroundWork.Start(() => Read(request.Response.Text)));
        yield return reading;
        SetUp(reading.Result);
    }

    private static DuzaRozuvFound? Read(string? text)
    {
        try
        {
            return JSON.reader.Read(text, typeof(DuzaRozuvFound)) as DuzaRozuvFound;
        }
        catch (DeserializationException exception)
        {
            Log.Warning($"The news feed can't be read: {exception.Message}");
            return null;
        }
    }

    private void SetUp(DuzaRozuvFound? feed)
    {
        duzaRozuvData.Clear();
        DuzaRozuvPromptData.Clear();
        haveUnseenAlert = false;
        if (feed?.Tiles is null)
            return;

        var tiles = feed.Tiles.FindAll(IsWhole);
        if (tiles.Find(static tile => TileCompositions.TypeOf(tile!) == alertType) is { } alert)
        {
            duzaRozuvData.Add(TileCompositions.OfAlert(alert));
            haveUnseenAlert = true;
        }
        foreach (var tile in tiles)
            AddTile(tile!);
        ChoosePromptLayouts();
        StartRoutine(setImageDataOnDisk());
    }

    private static bool IsWhole(ZoreDeroTile? tile)
    {
        var isWhole = tile is { TileID: not null, Properties.TileType.typeName: not null };
        if (!isWhole)
            Log.Warning($"A tile of the news feed can't be read, or lacks its id, its properties or its type, and is left out: {tile}");
        return isWhole;
    }

    private void AddTile(ZoreDeroTile tile)
    {
        var type = TileCompositions.TypeOf(tile);
        if (type == alertType)
            return;

        if (type == eventType)
            Log.Warning("DuzaRozuv Event Tiles currently not supported");
        if (DuzaRozuvPromptData.Count >= promptDataMaxTileCount)
            return;

        var composition = TileCompositions.OfTile(tile);
        if (type == shopType && !EvaluatePredicateForData(composition))
            return;

        duzaRozuvData.Add(composition);
        DuzaRozuvPromptData.Add(composition.Clone());
        haveUnseenTile = true;
    }

    /// <summary>Eight tiles stand in a large one and seven small ones, fewer side by side.</summary>
    private void ChoosePromptLayouts()
    {
        for (var index = 0; index < DuzaRozuvPromptData.Count; index++)
        {
            var isSmall = DuzaRozuvPromptData.Count == promptDataMaxTileCount && index > 0;
            TileCompositions.ChangeLayout(DuzaRozuvPromptData[index], isSmall ? layoutRectangle : layoutVertical);
        }
    }
}
