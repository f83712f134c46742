/*
 * Keeps a map of abilities in step with the session. A call to Request is remembered, and the
 * question goes out as soon as a session is there; the full list then fills the map and opens
 * Data. Later messages add, replace or remove single entries. A disconnect empties everything but
 * the memory of the request, so the next connection asks again by itself.
 */
using Stage;
using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.abilities.messages;
using zyv.core.cacheableMessages;
using zyv.core.cacheableMessages.messages;
using zyv.core.data;
using zyv.core.session;

namespace zyv.core.abilities;

/// <summary>Has the abilities of all cards from the game server. Once somebody has asked for them, it asks anew in each session.</summary>
/// <remarks>It hears only while somebody holds it.</remarks>
public sealed class TrellAbilitiesSource : VersionedModel, IAbilitySource
{
    private readonly SessionProvider sessionProvider;
    private readonly IAbilityFactory abilityFactory;
    private readonly VersionedMap<AbilityID, AbilityComponent> abilities = [];
    private bool requested;
    /// <summary>
    /// True from sending the question until its answer or a disconnect; it keeps a second question
    /// from going out meanwhile.
    /// </summary>
    private bool loading;

    public TrellAbilitiesSource(SessionProvider sessionProvider, IAbilityFactory abilityFactory)
    {
        this.sessionProvider = sessionProvider ?? throw new ArgumentNullException("SessionProvider can't be null.");
        this.abilityFactory = abilityFactory ?? throw new ArgumentNullException("AbilityFactory can't be null.");
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
        sessionProvider.AddListener<SessionProvider.Connected>(askIfNeeded);
        sessionProvider.AddListener<AllAbilitiesFound>(onAllAbilitiesFound);
        sessionProvider.AddListener<ChecksumMatch>(onAnswered);
        sessionProvider.AddListener<ChecksumDiff>(onAnswered);
        sessionProvider.AddListener<GetChecksummedDataError>(onAnswered);
        sessionProvider.AddListener<AddAbilities>(onAddAbilities);
        sessionProvider.AddListener<UpdateAbilities>(onUpdateAbilities);
        sessionProvider.AddListener<DeleteAbilities>(onDeleteAbilities);
    }

    /// <summary>
    /// Storing or deleting single abilities doesn't mark this model dirty, so the map's own version
    /// has to be counted in for readers to notice.
    /// </summary>
    public override ulong Version => base.Version + abilities.Version;

    /// <summary>
    /// Throws before the first full list and again after a disconnect, so callers should look at
    /// Initialized first.
    /// </summary>
    public ReadOnlyDictionary<AbilityID, AbilityComponent> Data => Initialized
        ? abilities.AsReadOnly
        : throw new InvalidOperationException("Not Initialized!");

    public bool Initialized
    {
        get;
        private set
        {
            // Setting the same value again leaves the version alone, as when a second full list
            // arrives.
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    /// <summary>May be called before there is a session.</summary>
    public void Request()
    {
        requested = true;
        askIfNeeded();
    }

    public AbilityComponent Create(AbilityID abilityID, ReadOnlyAttributes attributes) => abilityFactory.Create(abilityID, attributes);

    private void askIfNeeded()
    {
        if (!requested || loading || Initialized || !sessionProvider.Initialized)
            return;
        sessionProvider.Write(new GetAllAbilitiesList());
        // Set only after writing, so if Write throws, a later call can still ask.
        loading = true;
    }

    private void onDisconnected()
    {
        // An answer to the old session's question is no longer awaited; if this stayed true,
        // askIfNeeded would return early after reconnecting.
        loading = false;
        Initialized = false;
        abilities.Clear();
    }

    /// <summary>
    /// A match ends the waiting but doesn't open Data; that takes an AllAbilitiesFound.
    /// </summary>
    private void onAnswered(ChecksumMatch message) => NoteAnswer(message.DataType);

    /// <summary>
    /// The index counts from 0: of three parts, 0 and 1 leave the waiting on, and 2 ends it.
    /// </summary>
    private void onAnswered(ChecksumDiff message)
    {
        // Until the last part is there, another request would have the server send all of it again.
        if (ChecksumDiffUtil.MessageIndex(message) + 1 >= ChecksumDiffUtil.ExpectedMessages(message))
            NoteAnswer(message.DataType);
    }

    private void onAnswered(GetChecksummedDataError message) => NoteAnswer(message.DataType);

    /// <summary>If no abilities come of it, because the server refuses or the kept ones are damaged, the next request may fare better.</summary>
    private void NoteAnswer(string dataType) => loading &= dataType != GetAllAbilitiesList.AbilityDefinitions;

    private void onAllAbilitiesFound(AllAbilitiesFound message)
    {
        loading = false;
        Dictionary<AbilityID, AbilityComponent> found = [];
        foreach (var (id, attributes) in message.Abilities)
        {
            var ability = Create(id, new ReadOnlyAttributes(attributes));
            // The first description of an ID wins here and later ones are only logged, whereas
            // Store lets the last one win.
            if (!found.TryAdd(ability.AbilityID, ability))
                Log.Error($"Duplicate abilityID: {ability.AbilityID}");
        }
        // The map is filled before Initialized turns true, so that Data opens on the new
        // abilities.
        abilities.Set(found);
        Initialized = true;
    }

    private void onAddAbilities(AddAbilities message) => Store(message.Abilities);

    private void onUpdateAbilities(UpdateAbilities message) => Store(message.Abilities);

    private void onDeleteAbilities(DeleteAbilities message)
    {
        foreach (var id in message.Abilities)
            abilities.Remove(id);
    }

    /// <summary>
    /// Adding and updating are the same: an unknown ID is added and a known one replaced. The key
    /// is the ID of the component that the factory made.
    /// </summary>
    private void Store((AbilityID ID, IAttribute[] Attributes)[] described)
    {
        foreach (var (id, attributes) in described)
        {
            var ability = Create(id, new ReadOnlyAttributes(attributes));
            abilities[ability.AbilityID] = ability;
        }
    }
}
