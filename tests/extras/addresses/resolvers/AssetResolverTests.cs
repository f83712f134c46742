/*
 * Checks how AssetResolver chooses among registered resolvers: of those that can resolve a name,
 * the one with the highest priority answers. The small Resolver knows a fixed list of names and
 * answers with its own priority as text, so the result tells who was asked.
 */
using Stage;
using zyv.core.assetResolver;

namespace Tests.Addressing;

public sealed class AssetResolverTests : StageTest
{
    [Test]
    public void The_highest_priority_that_knows_an_asset_answers()
    {
        Assert.That(AssetResolver.Resolve<string>("rules", null), Is.Null);
        // Registered as 1, 10, 5, so that the winner is neither the first nor the last to arrive.
        AssetResolver.Register(new Resolver(1, "rules", "cards"));
        AssetResolver.Register(new Resolver(10, "rules"));
        AssetResolver.Register(new Resolver(5, "rules"));

        Assert.That(AssetResolver.Resolve<string>("rules", null), Is.EqualTo("10"));
        // The resolvers with priorities 10 and 5 do not know cards, so the question passes down to
        // 1.
        Assert.That(AssetResolver.ResolveAndInstantiate<string>("cards", null), Is.EqualTo("1"));
        Assert.That(AssetResolver.ResolveAsync<string>("news"), Is.Null);
        Assert.That(() => AssetResolver.Register(new Resolver(5)), Throws.ArgumentException.With.Message.Contains("please specify a different priority!"));
    }

    private sealed class Resolver(int priority, params string[] known) : IResolveAssets
    {
        public int Priority => priority;

        public bool CanResolve(string asset) => known.Contains(asset);

        /// <summary>
        /// The cast gives null for a T that a string cannot be, so the tests ask for strings.
        /// </summary>
        public T? Resolve<T>(string asset, Component? context) where T : class => $"{priority}" as T;

        public T? ResolveAndInstantiate<T>(string asset, Transform? transform, bool worldSpace, bool zero) where T : class => $"{priority}" as T;

        public T[] ResolveAll<T>(string group) where T : class => [];

        public Operation ResolveAsync<T>(string asset) where T : class => Assets.LoadInBackground<T>(asset);

        public Operation ResolveAllAsync<T>(string group) where T : class => Assets.LoadInBackground<T>(group);
    }
}
