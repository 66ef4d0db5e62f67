/*
 * Creates one ConcurrentCache on the given clock and hands out that same instance on every access.
 */
namespace Zephra.Core;

public sealed class CacheProvider(ITimeService timeService) : ICacheProvider
{
    public ICache SessionCache { get; } = new ConcurrentCache(timeService);
}
