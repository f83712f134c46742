using Vesk.attributes;

/// <summary>Gives all tests the attributes that every game has.</summary>
[SetUpFixture]
public class InstallAttributes
{
    [OneTimeSetUp]
    public void Install() => AttributeDefinitions.Initialize(AttributeDefinitionTable.ForGame([]));
}
