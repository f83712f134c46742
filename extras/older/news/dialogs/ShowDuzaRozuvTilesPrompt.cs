using System.Collections;
using zyv.core.commands;
using zyv.core.duzaRozuv;

namespace lib;

/// <summary>For a scene whose button awaits the news, but opens nothing.</summary>
public sealed class ShowDuzaRozuvTilesPrompt : DisplayDuzaRozuvTilesOnSelect
{
    protected override IEnumerator showDuzaRozuv() => new Noop();

    protected override void hideDuzaRozuv()
    {
    }
}
