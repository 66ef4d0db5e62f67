/*
 * Runs the inherited title and privacy update under the artbook daily limit.
 */
using Zephra.Shops;

namespace Vyx2.Creations;

public sealed class UpdateArtBooksUGCSequence : UpdateUGCSequenceBase
{
    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.UPDATE_ARTBOOK_DAILY_LIMIT;
}
