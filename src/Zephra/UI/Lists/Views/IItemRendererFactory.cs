/*
 * Supplies new renderers; disposing it releases the loaded template if it owns one.
 */
namespace Zephra.UI;

public interface IItemRendererFactory : IDisposable
{
    IItemRenderer CreateInstance();
}
