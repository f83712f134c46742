using Stage;
using Tricks.Skins;
using zyv.core.input.context;

namespace Tricks.Matches;

/// <summary>
/// Little can be taken back at the table. So whoever closes what lies over it by a double press doesn't play a card by the second half,
/// nor uncover the other player's hand, nor close a summary unread.
/// </summary>
internal sealed class KeysComeBack : Component, IAfterEveryFrame
{
    private int layer = int.MinValue;

    public void AfterEveryFrame()
    {
        // Nobody has them while a prompt opens or closes.
        if (InputContextManager.Current?.ActiveContext is not { Layer: < int.MaxValue and var now })
            return;
        if (now < layer)
            DoubleClickGuard.HoldKeys();
        layer = now;
    }
}
