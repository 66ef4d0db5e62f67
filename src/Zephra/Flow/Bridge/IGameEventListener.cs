/*
 * Receives a notification that carries no data about the event.
 */
namespace Zephra.Flow;

public interface IGameEventListener
{
    void OnEventRaised();
}
