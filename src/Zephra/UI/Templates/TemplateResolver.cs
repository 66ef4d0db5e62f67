namespace Zephra.UI;

/// <summary>Finds the variant of a template that is made for this kind of machine.</summary>
public static class TemplateResolver
{
    public static string GetVariantAddress(string address)
    {
        var variant = address + VariantHelper.GetVariantPostFix();
        return Managers.AssetManager.CanLoadAsset<SceneObject>(variant) ? variant : address;
    }
}
