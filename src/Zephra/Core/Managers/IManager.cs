namespace Zephra.Core;

/// <summary>A part of the framework that exists for the whole run. It may be initialised more than once.</summary>
public interface IManager
{
    void Initialize();
}
