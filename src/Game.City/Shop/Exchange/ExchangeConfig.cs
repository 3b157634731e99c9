namespace Game.Exchange;

/// <summary>What one step of an exchange takes and gives.</summary>
public sealed record ExchangeConfig(int currencyCount = 1, int rate = 1);
