namespace Game.Exchange;

/// <summary>Counts what an exchange takes and gives, in whole steps.</summary>
public sealed class ExchangeCurrency(ExchangeConfig config)
{
    int steps;

    /// <summary>What is taken.</summary>
    public int GetCurrency() => steps * config.currencyCount;

    /// <summary>What is given.</summary>
    public int GetExchangeCurrency() => steps * config.rate;

    public int GetStepCurrency() => config.currencyCount;

    public void SetCurrency(int value) => steps = StepsIn(value);
    public int StepsIn(int currency) => currency > 0 && config.currencyCount > 0 ? currency / config.currencyCount : 0;

    /// <summary>The steps that bring at least this much.</summary>
    public int GetCurrencyForSpecificOutCurrencyNumber(int outCurrencyNumber)
        => outCurrencyNumber > 0 ? (outCurrencyNumber - 1) / config.rate + 1 : 0;
}
