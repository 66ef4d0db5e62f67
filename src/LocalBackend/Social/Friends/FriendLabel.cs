namespace LocalBackend.Social;

/// <summary>A label that two friends give each other, such as best friends. It is only a request until the receiver agrees.</summary>
internal sealed record FriendLabel(string Id, string Sender, string Receiver, string Label, bool IsAgreed, DateTimeOffset Created)
{
    public string OtherThan(string profileId) => Sender == profileId ? Receiver : Sender;
}
