namespace Zephra.Core;

public interface IEventHandler<in T>
    where T : EventBase
{
    void Execute(T e);
}
