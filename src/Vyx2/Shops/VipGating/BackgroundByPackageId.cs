/*
 * Pairs a package id with the background that ShowBackgroundByPackageId sets for it.
 */
using Engine.Drawing;

namespace Vyx2.Shops;

[Authored]
public sealed class BackgroundByPackageId
{
    public string PackageId { get; set; } = "";

    public Sprite? Background { get; set; }
}
