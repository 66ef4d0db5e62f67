namespace Zephra.Core;

/// <summary>A component that an <see cref="ObjectPool{T}"/> reuses.</summary>
public interface IPooledObject
{
    void OnCreated();

    void OnBeforeDestroy();

    void OnGet();

    void OnBeforeRelease();

    void SetParent(Transform parent);
}
