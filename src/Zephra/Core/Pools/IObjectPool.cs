/*
 * Splits taking from returning: Release stays untyped, because the covariant TPooledObject cannot
 * be a parameter.
 */
namespace Zephra.Core;

public interface IObjectPool
{
    void Release(IPooledObject pooledObject);
}

public interface IObjectPool<out TPooledObject> : IObjectPool
{
    TPooledObject Get();
}
