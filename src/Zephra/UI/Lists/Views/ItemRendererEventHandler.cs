/*
 * Reports a renderer's click or resize, with the renderer as sender.
 */
namespace Zephra.UI;

public delegate void ItemRendererEventHandler(IItemRenderer sender, ItemRendererEventArgs e);
