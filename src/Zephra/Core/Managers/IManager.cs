namespace Zephra.Core;

/// <summary>A long-lived part of the framework. Initialising it again changes nothing.</summary>
public interface IManager
{
    void Initialize();
}
