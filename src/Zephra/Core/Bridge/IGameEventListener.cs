/*
 * Lets a GameEvent notify its registered listeners when it is raised.
 */
namespace Zephra.Core;

public interface IGameEventListener
{
    void OnEventRaised();
}
