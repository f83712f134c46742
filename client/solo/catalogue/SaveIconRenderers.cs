using ravirorade.data;
using Stage;
using Vesk;
using Vesk.utils;
using zyv.core;
using zyv.core.data;
using zyv.core.match;

namespace ravirorade.menus
{
    /// <summary>Shows a mark while a set-up has a game to go on with.</summary>
    public abstract class SaveIconRenderer<T> : VersionedSubscriber<T> where T : class, IVersionedModel
    {
        [Authored] public SceneObject saveIcon = null!;

        protected abstract MatchInitData? Setup { get; }

        /// <summary>A save can go while its menu is open: it may turn out to be damaged.</summary>
        protected override ulong version => 2 * base.version + (HasSave ? 1ul : 0);

        private SaveMetaDataProvider Saves => field ??= Finder.FindOrThrow<SaveMetaDataProvider>();

        private bool HasSave => Setup?.gameID is { } id && Saves.GetSaveForGame(id) is not null;

        protected override void dirtyUpdate() => saveIcon.IsActive = HasSave;
    }

    /// <summary>For the set-up that a control stands for.</summary>
    public class GameSaveIconRenderer : SaveIconRenderer<SerializedMatchComponent>
    {
        protected override MatchInitData Setup => Model.Match;
    }

    /// <summary>For the challenge that is chosen.</summary>
    public class ChallengeSaveIconRenderer : SaveIconRenderer<SelectedData<MatchInitData>>
    {
        protected override MatchInitData? Setup => Model.Selected;
    }
}

namespace lib.Vesk.menus.ui
{
    public sealed class OfflineMatchesSaveIconRenderer : global::ravirorade.menus.GameSaveIconRenderer;
}
