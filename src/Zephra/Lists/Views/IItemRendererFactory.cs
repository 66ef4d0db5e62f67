/*
 * Makes list item renderers one by one until it is disposed.
 */
namespace Zephra.Lists;

public interface IItemRendererFactory : IDisposable
{
    IItemRenderer CreateInstance();
}
