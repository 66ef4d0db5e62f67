namespace Vyx2.Creations;

/// <summary>Opens the browser for what players have made.</summary>
public sealed class UGCBrowserManager
{
    private static readonly StaticState<UGCBrowserManager> Current = new(() => new UGCBrowserManager());

    public static UGCBrowserManager Instance => Current.Value;

    public void OpenNormalUGCBrowser(string category, string subcategory) => throw new NotImplementedException();
}
