using ravirorade.data;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>The rankings.</summary>
public sealed class LeaderboardPrompt(LeaderboardsData rankings) : FlavoredDismissablePrompt(new DataComposition(rankings), PromptFlavors.Leaderboard), IPanelPrompt;
