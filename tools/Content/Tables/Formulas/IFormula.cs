namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>Rows and cells that follow from others, so that nobody types hundreds of them.</summary>
public interface IFormula
{
    void Fill(TableSet tables);
}
