/*
 * Lets callers reset an asset manager; the implementation decides what that involves.
 */
namespace Zephra.Assets;

public interface IAssetManager
{
    void Reset();
}
