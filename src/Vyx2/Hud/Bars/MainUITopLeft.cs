using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Has gifts, settings, daily goals, news and rewards. It stays for as long as the program runs.</summary>
public sealed class MainUITopLeft : View
{
    public override void Close() => SceneObject.SetActive(false);
}
