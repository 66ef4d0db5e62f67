/*
 * Runs the inherited title and privacy update under the movie daily limit.
 */
using Zephra.Shops;

namespace Vyx2.Creations;

public sealed class UpdateMoviesUGCSequence : UpdateUGCSequenceBase
{
    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.UPDATE_MOVIE_DAILY_LIMIT;
}
