namespace Vyx2.Hud;

/// <summary>A screen that lies inside another one and closes it too; see <see cref="LoadLayoutWithLoadable"/>.</summary>
public interface IClosable
{
    event OnClosedEvent? OnClosed;
}
