using ravirorade.data;
using Stage;
using Vesk;
using Vesk.utils;
using zyv.core;
using zyv.core.data;
using zyv.core.match;

namespace ravirorade.menus
{
    /// <summary>Shows a mark while a set-up has a game to go on with, and the disk has taken it.</summary>
    public abstract class SaveIconRenderer<T> : VersionedSubscriber<T> where T : class, IVersionedModel
    {
        [Authored] public SceneObject saveIcon = null!;

        /// <summary>Stands in its place while the disk has refused the game.</summary>
        [Authored] public SceneObject? unsavedIcon;

        protected abstract MatchInitData? Setup { get; }

        /// <summary>A save can change while its menu is open: it may turn out to be damaged, or get to the disk at last.</summary>
        protected override ulong version => 3 * base.version + (!HasSave ? 0ul : IsUnsaved ? 1ul : 2ul);

        private SaveMetaDataProvider Saves => field ??= Finder.FindOrThrow<SaveMetaDataProvider>();

        protected bool HasSave => Setup?.gameID is { } id && Saves.GetSaveForGame(id) is not null;

        private bool IsUnsaved => Setup?.gameID is { } id && Saves.IsUnsaved(id);

        protected override void dirtyUpdate()
        {
            saveIcon.IsActive = HasSave && !IsUnsaved;
            unsavedIcon?.IsActive = HasSave && IsUnsaved;
        }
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
