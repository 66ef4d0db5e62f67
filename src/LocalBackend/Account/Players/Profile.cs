/*
 * Holds one row of the profiles table; a rename moves Changed.
 */
namespace LocalBackend.Account;

internal sealed record Profile(string Id, string LoginId, string Name, string Culture, DateTimeOffset Created, DateTimeOffset Changed);
