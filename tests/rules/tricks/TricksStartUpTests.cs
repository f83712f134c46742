/*
 * Checks that start-up refuses foreign attribute definitions.
 */
using tricks.vesk;
using Vesk.attributes;
using Vesk.json.exceptions;

namespace Tests;

/// <summary>
/// The definitions are static, so a test running alongside would see the replaced table.
/// </summary>
[NonParallelizable]
public class TricksStartUpTests
{
    /// <summary>
    /// Later tests need the game's own definitions again, even if this one fails.
    /// </summary>
    [TearDown]
    public void Restore() => AttributeDefinitions.Definitions = TricksAttributes.Definitions;

    [Test]
    public void The_game_does_not_start_with_the_attributes_of_another()
    {
        AttributeDefinitions.Definitions = new AttributeDefinitionTable();

        Assert.That(TricksStartUp.Run, Throws.TypeOf<MissingSetupException>());
    }
}
