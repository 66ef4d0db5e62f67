/*
 * Loads from one config asset the materials for VIP and normal names, from which
 * PlayerPlate.ShowMembership takes the name's colour.
 */
using Engine.Drawing;

namespace Vyx2.Hud;

/// <summary>The colours of players' names.</summary>
public sealed class MaterialProvider : ConfigAsset
{
    private const string ConfigPath = "config/MaterialProviderConfig";

    public static MaterialProvider Instance => App.Resources.Load<MaterialProvider>(ConfigPath);

    public Material VIPProfileNameMat { get; init; } = new();

    public Material NormalProfileNameMat { get; init; } = new();
}
