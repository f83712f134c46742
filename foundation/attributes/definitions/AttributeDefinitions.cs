using Vesk.json.exceptions;

namespace Vesk.attributes;

/// <summary>
/// Tells for a bare key, as it comes out of a save or a message, what attribute it means. Start-up installs the game's
/// table, and the first one stays.
/// </summary>
public static class AttributeDefinitions
{
    private static bool initialized;

    public static IAttributeDefinitions? Definitions { get; set; }

    public static void Initialize(IAttributeDefinitions definitions)
    {
        if (initialized)
            return;
        Definitions = definitions;
        initialized = true;
    }

    /// <summary>Null for a key that isn't registered.</summary>
    public static IAttributeDefinition? Find(int key) => RequireTable()[key];

    /// <summary>Without a table no key would be known, and whole saves would load as empty: that is an error of the program.</summary>
    public static IAttributeDefinitions RequireTable() => Definitions ?? throw new MissingSetupException(
        $"No attribute is known yet. Call {nameof(AttributeDefinitions)}.{nameof(Initialize)} with the game's table at start-up.");
}
