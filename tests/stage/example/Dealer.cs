using System.Collections;
using Stage;

namespace Tests.Example;

/// <summary>Deals a card for each name, one after another, into a row.</summary>
public sealed class Dealer : Component, IOnStartedRoutine
{
    [Authored]
    public Card? Template { get; set; }

    [Authored]
    public string[] Names { get; set; } = [];

    public IEnumerator OnStarted()
    {
        for (var i = 0; i < Names.Length; i++)
        {
            var card = Template!.Copy(transform);
            card.Name = Names[i];
            yield return card.FlyTo(new Vector3(i * 2, 0, 0));
            yield return Wait.Seconds(0.1f);
        }
    }
}
