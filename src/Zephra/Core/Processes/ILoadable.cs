/*
 * Reports the end of a load through callbacks, which may run before Load returns.
 */
namespace Zephra.Core;

public interface ILoadable
{
    void Load(Action<ILoadable>? onSuccess, Action<ILoadable>? onFailed);
}
