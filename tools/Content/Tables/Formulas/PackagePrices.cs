extern alias Client;

using System.Globalization;
using PackageType = Client::PackageType;
using SellType = Client::SellType;

namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>A package shows the price that it has, and a heap of gems also how much more it brings than the smallest one.</summary>
public sealed class PackagePrices : IFormula
{
    const string Free = "0";

    public void Fill(TableSet tables)
    {
        foreach (var package in tables["RechargePackage"].Rows)
        {
            var isForMoney = package.Int("sellType") == SellType.Money && package.Text("priceId") != Free;
            package["showPrice"] = isForMoney ? InMoney(package, tables) : package.Text("priceId");
        }

        var heaps = tables["RechargePackage"].Rows.Where(package => package.Int("type") == PackageType.Gems).ToList();
        foreach (var heap in heaps)
            heap["discount"] = (int)Math.Round(100 * GemsForOne(heap) / GemsForOne(heaps[0])) - 100;
    }

    static string InMoney(Row package, TableSet tables) =>
        tables["RechargePrice"].Rows.FirstOrDefault(price => $"{price.Key}" == package.Text("priceId"))?.Text("iapName")
        ?? throw package.Wrong($"the store has no price {package["priceId"]}");

    /// <summary>4.99 counts as 5.</summary>
    static double GemsForOne(Row heap) =>
        heap.Int("coinNumber") / Math.Ceiling(double.Parse(heap.Text("showPrice"), CultureInfo.InvariantCulture));
}
