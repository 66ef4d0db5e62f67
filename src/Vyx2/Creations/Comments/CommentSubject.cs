using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>What comments are about.</summary>
/// <param name="Owner">Null for news.</param>
/// <param name="ContentType">What kind of creation it is; null for news.</param>
/// <param name="Creation">The record that lists share, where there is one.</param>
public sealed record CommentSubject(CommentEntityType EntityType, string Id, Profile? Owner = null, string? ContentType = null, UgcInfo? Creation = null);
