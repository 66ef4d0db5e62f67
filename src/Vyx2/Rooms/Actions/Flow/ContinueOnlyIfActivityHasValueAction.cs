using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Ends the option unless the avatar has that activity; an empty name asks for none.</summary>
[StoredName(StoredNamespace + nameof(ContinueOnlyIfActivityHasValueAction))]
public sealed class ContinueOnlyIfActivityHasValueAction : ContinueOnlyIfAction
{
    public string? ActivityName;
}
