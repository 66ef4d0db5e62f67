namespace Zephra.Account;

/// <summary>The reasons why a name is not accepted.</summary>
public enum ErrorKey
{
    NoError = 0,
    UsernameTaken = 1,
    UsernameNotAllowed = 2,
    SpaceAtBeginningOrEnd = 3,
    IllegalCharacter = 4,
    ConsecutiveSpaces = 5,
    TooManyDigits = 6,
    UsernameTooLong = 7,
    UsernameTooShort = 8,
    TooManyWords = 9,
}
