namespace Zephra.UI;

/// <summary>Finds the variant of a template for this kind of device; without one, the template itself is used.</summary>
public static class TemplateResolver
{
    public static string GetVariantAddress(string address)
    {
        var variant = address + VariantHelper.GetVariantPostFix();
        return Managers.AssetManager.CanLoadAsset<SceneObject>(variant) ? variant : address;
    }
}
