/*
 * Makes a log's LogText the row's localization key, or an empty one if the attributes, that entry
 * or its text are missing.
 */
using localization;
using Stage;
using Vesk.attributes;
using Vesk.gameLogs;

namespace coreactionlog.actionlog;

/// <summary>One row of an <see cref="AttributeActionLog"/>.</summary>
public class ActionLogEntry : Component
{
    [Authored]
    public GlxLocalizer body = null!;

    public virtual void Init(SerializedGameLog log) => body.LocKey = log.attributes?.GetAttributeValue(JYAttributes.LogText, null)?.DisplayText ?? "";
}
