using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The screen that lists the news.</summary>
public interface INewsCenter
{
    UILoadable Open();
}
