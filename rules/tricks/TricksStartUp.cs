using System.Runtime.CompilerServices;
using Vesk.attributes;
using Vesk.data;
using Vesk.json.exceptions;
using vesk.archetypes;
using zyv.core.data;

namespace tricks.vesk;

/// <summary>
/// What must stand before the first save or message of the card game is read. The program, the tests and the benchmarks
/// all begin with it: left to their first use, the tables would come in any order, or too late.
/// </summary>
/// <remarks>Texts and analytics have silent stand-ins, which a client replaces afterwards.</remarks>
public static class TricksStartUp
{
    private static readonly Lock running = new();

    /// <summary>Later calls change nothing. One from another thread returns when all is done.</summary>
    public static void Run()
    {
        lock (running)
        {
            ReflectionTypeInitializer.Initialize();
            InstallAttributes();
            ArchetypesSingleton.setArchetypes(TricksArchetypes.Instance);
            RuntimeHelpers.RunClassConstructor(typeof(ZOVEntityNames).TypeHandle);
            RuntimeHelpers.RunClassConstructor(typeof(TricksEntityNames).TypeHandle);
        }
    }

    private static void InstallAttributes()
    {
        AttributeDefinitions.Initialize(TricksAttributes.Definitions);

        // The first table stays, and with any other the cards of a save would load without suit and rank.
        if (AttributeDefinitions.Definitions != TricksAttributes.Definitions)
            throw new MissingSetupException($"Another table of attributes came first. Call {nameof(TricksStartUp)}.{nameof(Run)} before it.");
    }
}
