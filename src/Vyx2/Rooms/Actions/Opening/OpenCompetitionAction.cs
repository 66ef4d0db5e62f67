/*
 * Carries no data, as the handler finds the competition through the prop.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(OpenCompetitionAction))]
public sealed class OpenCompetitionAction : RoomAction;
