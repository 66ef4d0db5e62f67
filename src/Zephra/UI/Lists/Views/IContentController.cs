namespace Zephra.UI;

/// <summary>Shows the content that belongs to an id.</summary>
public interface IContentController : IDisposable
{
    void Show(string id, Transform parent);
}
