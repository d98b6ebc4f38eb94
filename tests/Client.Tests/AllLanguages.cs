namespace Client.Tests;

internal sealed class AllLanguages() : TheoryData<Language>(Enum.GetValues<Language>());
