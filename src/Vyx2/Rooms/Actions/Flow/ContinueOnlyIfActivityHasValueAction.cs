using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Cancels the remaining actions unless the avatar has this activity. An empty name means that it must have none.</summary>
[StoredName(StoredNamespace + nameof(ContinueOnlyIfActivityHasValueAction))]
public sealed class ContinueOnlyIfActivityHasValueAction : ContinueOnlyIfAction
{
    public string? ActivityName;
}
