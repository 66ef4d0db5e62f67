/*
 * Passes each DiskFullEvent on to FullDiskPopup, which itself decides whether enough time has
 * passed to appear again.
 */
namespace Vyx2.Startup;

public sealed class DiskFullEventHandler : IEventHandler<DiskFullEvent>
{
    public void Execute(DiskFullEvent e) => FullDiskPopup.Open();
}
